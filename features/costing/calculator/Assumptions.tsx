import { StyleSheet, Text, View } from 'react-native';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type ReportAssumptions = Record<string, unknown>;

function rowsOf(assumptions: ReportAssumptions | undefined): [label: string, ...texts: string[]][] {
  const of = (name: string) => asText(assumptions?.[name]);
  return [
    [t('o&mCost'), `${of('om_cost')} ${t('₹/year')}`],
    [t('escalationInO&M'), `${of('escalation_om')} %`],
    [t('debt'), `${t('₹')} ${of('debt')}`],
    [t('interestRate'), `${of('interest_rate')} %`],
    [t('insuranceCost'), `${t('₹')} ${of('insurance_cost')}`],
    [
      t('rateOfDepreciation'),
      `${of('rate_of_desp_10')}% ${t('forFirst10Years')}`,
      `${of('rate_of_desp_15')}% ${t('forNext15Years')}`,
    ],
    [t('rateOfAcceleratedDepreciation'), `${of('rate_of_acc_desp')} %`],
  ];
}

/** The rates and amounts on which an estimate rests. */
export function Assumptions({ route }: ScreenProps<'Assumptions'>) {
  const record = useServerRecord<{ result?: ReportAssumptions }>('assumptions', {
    proj_id: String(route.params.proj_id),
  });
  return (
    <Loaded from={record}>
      {({ result }) => (
        <Screen>
          <Card style={styles.card}>
            {rowsOf(result).map(([label, ...texts], row) => (
              <View key={label} style={[styles.row, row > 0 && styles.ruled]}>
                <Text style={[CommonStyles.regular, styles.half, styles.cell, styles.label]}>{label}</Text>
                <View style={styles.half}>
                  {texts.map((text, line) => (
                    <Text key={line} style={[CommonStyles.regular, styles.cell, line > 0 && styles.ruled]}>
                      {text}
                    </Text>
                  ))}
                </View>
              </View>
            ))}
          </Card>
        </Screen>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 2 },
  row: { flexDirection: 'row', gap: 12 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  half: { flex: 1 },
  cell: { paddingVertical: 12 },
  label: { color: colors.textGray },
});
