import { StyleSheet, Text, View } from 'react-native';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { CallButton } from '#/ui/controls/CallButton';
import { Chip } from '#/ui/controls/Chip';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

export type FollowUpRecord = { id: Id; SRN?: Id | null } & Partial<
  Record<
    'followup_for' | 'contact_name' | 'contact_number' | 'status' | 'category' | 'remarks' | 'activity_at',
    string | null
  >
>;

const statusColors: Record<string, string | undefined> = { Open: colors.colorRed, Closed: colors.colorGreen };

/** A former follow-up of a lead. A tap opens it. */
export function FollowUpCard({ followUp }: { followUp: FollowUpRecord }) {
  const status = asText(followUp.status);
  const open = () =>
    push('AddFollowUp', {
      followUpFor: asText(followUp.followup_for),
      followupConnectId: followUp.SRN ?? '',
      followUpFrom: '1',
      followUpId: asText(followUp.id),
    });

  return (
    <Card onPress={open} holdsButtons style={styles.card}>
      <View style={styles.row}>
        <Text accessibilityRole="button" onPress={open} style={[CommonStyles.titleBold, styles.wide]}>
          {followUp.contact_name}
        </Text>
        <Chip text={status} color={statusColors[status] ?? colors.gray} />
      </View>
      <Text style={CommonStyles.regular}>{followUp.category}</Text>
      {followUp.remarks ? (
        <View style={styles.row}>
          <Icon name="comment-text-outline" size={18} />
          <Text style={[CommonStyles.regular, styles.wide]}>{followUp.remarks}</Text>
        </View>
      ) : null}
      <View style={styles.row}>
        <Text style={[CommonStyles.small, styles.quiet, styles.wide]}>{followUp.activity_at}</Text>
        <CallButton phoneNumber={asText(followUp.contact_number)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, paddingBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  quiet: { color: colors.textGray },
});
