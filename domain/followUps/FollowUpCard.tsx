import { StyleSheet, Text, View } from 'react-native';
import { asText } from '#/core/values/conversions';
import { CallButton } from '#/ui/controls/CallButton';
import { Chip } from '#/ui/controls/Chip';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { FollowUpRecord } from './followUpRecord';

const statusColors: Record<string, string | undefined> = { Open: colors.colorRed, Closed: colors.colorGreen };

type Props = {
  followUp: FollowUpRecord;
  /** The last line: when it is due, or who has planned it. */
  footnote: string | null | undefined;
  /** Adds the stage and the number of what it is about, for a list that mixes enquiries, leads and projects. */
  withOwner?: boolean;
  onPress?: () => void;
};

/** A follow-up in any list, with a button to call its contact. */
export function FollowUpCard({ followUp, footnote, withOwner = false, onPress }: Props) {
  const { contact_name, contact_number, status, category, stage, SRN, remarks } = followUp;
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      <View style={styles.row}>
        <Text accessibilityRole={onPress && 'button'} onPress={onPress} style={[CommonStyles.titleBold, styles.wide]}>
          {contact_name}
        </Text>
        {status ? <Chip text={status} color={statusColors[status] ?? colors.gray} /> : null}
      </View>
      <View style={styles.row}>
        <Text style={[CommonStyles.regular, styles.wide]}>{category}</Text>
        {withOwner && (
          <>
            <Text style={[CommonStyles.regular, styles.wide]}>{stage}</Text>
            <Text style={[CommonStyles.regular, styles.quiet, styles.number]}>{SRN}</Text>
          </>
        )}
      </View>
      {remarks ? (
        <View style={styles.row}>
          <Icon name="comment-text-outline" size={18} />
          <Text style={[CommonStyles.regular, styles.wide]}>{remarks}</Text>
        </View>
      ) : null}
      <View style={[styles.row, styles.end]}>
        <Text style={[CommonStyles.small, styles.quiet, styles.wide]}>{footnote}</Text>
        <CallButton phoneNumber={asText(contact_number)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { marginTop: -8, marginRight: -8 }, // the button's own size is space enough
  number: { minWidth: 44, textAlign: 'right' },
  wide: { flex: 1 },
  quiet: { color: colors.textGray },
});
