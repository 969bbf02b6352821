import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { call } from '#/core/navigation/links';
import { push } from '#/core/navigation/navigation';
import { asNumber } from '#/core/values/conversions';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
import { ProjectCard } from './ProjectCard';
import { projectMenu } from './projectMenu';
import type { ProProject } from './rows';

const loggerColors = [undefined, colors.colorGreen, colors.colorYellow, colors.colorRed, colors.messageSend];

type Props = {
  item: ProProject;
  onPress: () => void;
  /** False leaves out the follow-up calendar and the menu. */
  iconsVisible?: boolean;
};

/** The card of an installer's project, with its shortcuts. */
export function ProProjectDetailsCard({ item, onPress, iconsVisible = true }: Props) {
  const logger = asNumber(item.inverter_info?.ProjectInfo?.is_online_status);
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
        <>
          {logger !== 0 && (
            <IconButton
              icon="circle"
              size={15}
              label="Generation monitoring"
              color={loggerColors[logger] ?? colors.white}
              onPress={() => push('GenerationMonitoringScreen', { projectId: item.id, from: 'ProjectDetails' })}
            />
          )}
          {iconsVisible && isOne(item.isFollowupCreated) && (
            <IconButton
              icon="calendar-month-outline"
              label="Follow-ups"
              color={colors.primary}
              onPress={() => push('FollowUp')}
            />
          )}
          {isOne(item.is_pv_module) && (
            <IconButton
              icon="qrcode"
              label="Serial numbers"
              color={colors.primary}
              onPress={() => push('ExecutionScreen', { activeFragment: 'Documentation', projectId: item.id })}
            />
          )}
          {iconsVisible && <RowMenu of={item.name ?? String(item.id)} items={projectMenu(item)} />}
        </>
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
              <Text style={styles.word}>By: </Text>
              <Text>{remark.customers}</Text>
              <Text style={styles.word}> On: </Text>
              <Text>{remark.created}</Text>
            </Text>
          </View>
        </View>
      )}
    </ProjectCard>
  );
}

const styles = StyleSheet.create({
  call: { marginVertical: -10, marginRight: -8 }, // the finger's width takes no room of its own
  remark: { flexDirection: 'row', gap: 8 },
  remarkText: { flex: 1, gap: 2 },
  word: { fontFamily: fonts.bold },
  quiet: { color: colors.textGray },
  creator: { flex: 1, textAlign: 'right' },
});
