import { StyleSheet, View } from 'react-native';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { TryAgainBar, Waiting } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { VisitingCard } from './VisitingCard';

const facts = [
  ['Name', 's_name'],
  ['Email', 's_mail'],
  ['Mobile Number', 's_mobile'],
  ['PV Capacity (kW)', 'pv_capacity'],
  ['State', 'state'],
  ['City', 'city'],
  ['Category', 'category_name'],
  ['Project Type', 'project_type_name'],
  ['Source', 'source_name'],
  ['Priority', 'priority_name'],
  ['Address', 'address'],
  ['Monthly Bill (in ₹)', 'monthly_bill'],
  ['Area of the Roof Top', 'rooftop_area'],
  ['Remarks', 'remark'],
] as const;

type EnquiryDetails = Partial<Record<(typeof facts)[number][1] | 'visiting_card', unknown>>;

/** One enquiry, to be read. */
export function EnquiryDetailsScreen({ route }: ScreenProps<'EnquiriesDetailScreen'>) {
  const { reply, loading, problem, reload } = useServerRecord<{ data?: EnquiryDetails | null }>(
    'enquiryDetails',
    { enquiry_id: String(route.params.ENQUIRYId) },
    { okWhen: 'data' },
  );
  const enquiry = reply?.data || undefined;

  if (loading) {
    return (
      <Screen>
        <Waiting />
      </Screen>
    );
  }
  return (
    <Screen>
      {!enquiry && <TryAgainBar problem={problem ?? SOMETHING_WENT_WRONG} onPress={reload} />}
      <Card style={styles.card}>
        {facts.map(([label, field], index) => (
          <View key={field} style={[styles.fact, index > 0 && styles.separated]}>
            <DetailRow label={label} value={enquiry ? asText(enquiry[field]) : '-'} empty="" even />
          </View>
        ))}
      </Card>
      <Section title={t('visitingCard')}>
        <VisitingCard address={asText(enquiry?.visiting_card)} share={0.2} />
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 6 },
  fact: { paddingVertical: 6 },
  separated: { borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
});
