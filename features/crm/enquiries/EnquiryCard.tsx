import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { CallButton } from '#/ui/controls/CallButton';
import { Chip } from '#/ui/controls/Chip';
import { IconButton } from '#/ui/controls/IconButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import type { MenuItems } from '#/ui/overlays/PopUpMenu';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { VisitingCard } from './VisitingCard';

type Shown = string | number | null;

/** An enquiry as the list holds it. */
export type Enquiry = {
  id: Id;
  s_name: Shown;
  s_mobile: Shown;
  pv_capacity: Shown;
  /** "-" when none is set. */
  priority: string | null;
  assigned_to: Shown;
  rooftop_area: Shown;
  monthly_bill: Shown;
  address: Shown;
  city: Shown;
  state: Shown;
  district: Shown;
  taluka: Shown;
  remark: Shown;
  visiting_card: string | null;
  created_by: Shown;
  created_date: Shown;
  isFollowupCreated: unknown;
  // What the menu offers.
  is_assign: unknown;
  is_proceed: unknown;
  is_followup: unknown;
  can_delete: unknown;
};

const priorityColors: Record<string, string | undefined> = { High: colors.colorRed, Medium: colors.colorGreen };

/** A long title breaks before the capacity, not inside it. */
function titleOf({ s_name, pv_capacity }: Enquiry) {
  const capacity = asText(pv_capacity);
  return [asText(s_name), capacity && `(${capacity}\u00a0kW)`].filter(Boolean).join(' ');
}

function factsOf(enquiry: Enquiry): [label: string, value: Shown][] {
  const area = asText(enquiry.rooftop_area);
  const bill = asText(enquiry.monthly_bill);
  return [
    [t('assignTo'), enquiry.assigned_to],
    ['Area', area && `${area} ft²`],
    [t('monthly_bill'), bill && `₹${bill}`],
    [t('address'), enquiry.address],
    [t('city'), enquiry.city || '-'],
    [t('state'), enquiry.state],
    ['District', enquiry.district],
    ['Taluka', enquiry.taluka],
    [t('remark'), enquiry.remark],
  ];
}

const menuOf = ({ id, ...flags }: Enquiry, onDelete: () => void): MenuItems => [
  isOne(flags.is_assign) && { text: t('assignEN'), onPress: () => push('AssignEnquiryScreen', { ENQUIRYId: id }) },
  isOne(flags.is_proceed) && {
    text: t('proceedToLead'),
    onPress: () => push('CreateNewEnquiry', { isInquiry: id, isEditLead: 1 }),
  },
  isOne(flags.is_followup) && {
    text: t('followUp'),
    onPress: () =>
      push('AddFollowUp', { followUpFor: 'E', followupConnectId: String(id), followUpFrom: '0', followUpId: '' }),
  },
  isOne(flags.can_delete) && { text: t('deleteEn'), danger: true, onPress: onDelete },
];

type Props = { enquiry: Enquiry; mayEdit: boolean; onDelete: (enquiry: Enquiry) => void };

/** An enquiry in the list. A tap opens its details. */
export function EnquiryCard({ enquiry, mayEdit, onDelete }: Props) {
  const { id, s_name, s_mobile, priority, visiting_card, created_by, created_date } = enquiry;
  const openDetails = () => push('EnquiriesDetailScreen', { ENQUIRYId: id });
  return (
    <Card onPress={openDetails} holdsButtons style={styles.card}>
      <View style={[styles.row, mayEdit && styles.toEdge]}>
        <Text accessibilityRole="button" onPress={openDetails} style={[CommonStyles.titleBold, styles.title]}>
          {titleOf(enquiry)}
        </Text>
        {isOne(enquiry.isFollowupCreated) && (
          <IconButton
            icon="calendar-month-outline"
            label="Follow-ups"
            color={colors.primary}
            onPress={() => push('FollowUp')}
          />
        )}
        {priority ? (
          <Chip text={priority === '-' ? 'Low' : priority} color={priorityColors[priority] ?? colors.gray} />
        ) : null}
        {mayEdit && <RowMenu of={asText(s_name)} items={menuOf(enquiry, () => onDelete(enquiry))} />}
      </View>
      <View style={styles.facts}>
        <View style={styles.wide}>
          {factsOf(enquiry).map(([label, value]) => (
            <DetailRow key={label} label={label} value={value} empty="" />
          ))}
        </View>
        <VisitingCard address={visiting_card} share={0.1} />
      </View>
      <View style={[styles.row, styles.toEdge]}>
        <Text style={[CommonStyles.small, styles.created]}>
          {created_by} {created_date}
        </Text>
        <CallButton phoneNumber={asText(s_mobile)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  toEdge: { marginRight: -8 },
  title: { flex: 1, paddingVertical: 8, paddingRight: 8 },
  facts: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
  created: { flex: 1, color: colors.textGray },
});
