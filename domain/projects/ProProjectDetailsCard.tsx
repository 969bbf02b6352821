import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { call } from '#/core/navigation/links';
import { openByName } from '#/core/navigation/navigation';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { ProjectCard } from './ProjectCard';

/** A lead or a project of the installer company, as its lists hold it. */
export type ProProject = {
  id: string | number;
  name: string;
  capacity: string | number;
  cus_type: string;
  stages: string;
  address: string;
  customer_mobile?: string;
  is_pv_module?: unknown;
  /** The state of the plant's data logger; 0 when there is none. */
  inverter_info?: { ProjectInfo?: { is_online_status?: number } };
  last_comments?: ServerList<{ comment: string; customers: string; created: string }>;
  projectcreator: string;
  proj_date: string;
  proj_time: string;
};

const loggerColors = [undefined, colors.colorGreen, colors.colorYellow, colors.colorRed, colors.messageSend];

/** The card of an installer's project, with its shortcuts. */
export function ProProjectDetailsCard({ item, onPress }: { item: ProProject; onPress: () => void }) {
  const logger = item.inverter_info?.ProjectInfo?.is_online_status;
  const remark = listOf(item.last_comments)[0];
  return (
    <ProjectCard
      id={item.id}
      name={item.name}
      capacity={item.capacity}
      category={item.cus_type}
      stage={item.stages}
      address={item.address}
      onPress={onPress}
      corner={
        <View style={styles.corner}>
          {Boolean(logger) && (
            <IconButton
              icon="circle"
              size={15}
              label="Generation monitoring"
              color={loggerColors[logger!] ?? colors.white}
              onPress={() => openByName('GenerationMonitoringScreen', { projectId: item.id, from: 'ProjectDetails' })}
            />
          )}
          {isOne(item.is_pv_module) && (
            <IconButton
              icon="qrcode"
              label="Serial numbers"
              color={colors.primary}
              onPress={() => openByName('ExecutionScreen', { activeFragment: 'Documentation', projectId: item.id })}
            />
          )}
        </View>
      }
      footer={
        <>
          <Text style={[CommonStyles.small, styles.quiet, styles.creator]} numberOfLines={1}>
            {item.projectcreator}
          </Text>
          <Text style={[CommonStyles.small, styles.quiet]}>
            {item.proj_date} {item.proj_time}
          </Text>
          <IconButton
            icon="phone"
            label={`Call ${item.name ?? 'customer'}`}
            color="green"
            onPress={() => void call(item.customer_mobile, 'Phone number not found')}
            style={styles.call}
          />
        </>
      }
    >
      {remark && (
        <View style={styles.remark}>
          <Icon name="comment-text-outline" size={20} />
          <View style={styles.remarkText}>
            <Text style={CommonStyles.regular} numberOfLines={3}>
              {remark.comment}
            </Text>
            <Text style={[CommonStyles.small, styles.quiet]}>
              By: {remark.customers} On: {remark.created}
            </Text>
          </View>
        </View>
      )}
    </ProjectCard>
  );
}

const styles = StyleSheet.create({
  corner: { flexDirection: 'row', marginVertical: -10, marginRight: -8 },
  call: { marginVertical: -10, marginRight: -8 }, // the finger's width takes no room of its own
  remark: { flexDirection: 'row', gap: 8 },
  remarkText: { flex: 1, gap: 2 },
  quiet: { color: colors.textGray },
  creator: { flex: 1, textAlign: 'right' },
});
