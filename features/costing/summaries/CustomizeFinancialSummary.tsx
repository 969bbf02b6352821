/*
 * Loads the financial summary of a project and draws it in one of two shapes, chosen by
 * is_lumpsumcost: two totals, or a table with a row for each line of the details. The button
 * belongs to the footer, outside Loaded, so it doesn't depend on the figures. It sends nothing
 * from here and just opens the next screen for the same project.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type FinancialSummary, useFinancialSummary } from './useFinancialSummary';

/** The third step of an offer: the cost by category, or the totals of a lump sum. */
export function CustomizeFinancialSummary({ route }: ScreenProps<'CustomizeFinancialSummary'>) {
  const { PROJECT_ID } = route.params;
  const summary = useFinancialSummary(PROJECT_ID);
  return (
    <Screen footer={<Button title={t('saveAndViewReport')} onPress={() => push('TechnoCommercial', { PROJECT_ID })} />}>
      <Loaded from={summary}>{({ result }) => <Costs {...result} />}</Loaded>
    </Screen>
  );
}

function Costs({ is_lumpsumcost, cumulative_details, project_system_cost, total_cost }: FinancialSummary) {
  // A total that is missing or null is shown as 0 and doesn't leave its row empty.
  if (isOne(is_lumpsumcost))
    return (
      <Card style={styles.totals}>
        <FigureRow label={t('projectSystemCostInRupeeIncTax')} value={project_system_cost || 0} />
        <FigureRow label={t('totalCostInRupeeIncTax')} value={total_cost || 0} bold />
      </Card>
    );
  // The lump sum is dealt with above, so only an exact 0 means a table. With a missing or null
  // flag nothing is drawn, as the kind of costing isn't known.
  if (is_lumpsumcost !== 0) return null;
  return (
    <Card>
      <Row cells={[t('category'), 'Quantity', t('cost')]} heading />
      {listOf(cumulative_details).map((line, index) => (
        <Row key={index} cells={[line.para_value, line.qty, line.total_cost]} />
      ))}
    </Card>
  );
}

/**
 * Takes cells of unknown type, since headings and server values share it, and asText makes text of
 * each. Columns after the first hold figures and are aligned right.
 */
function Row({ cells, heading = false }: { cells: unknown[]; heading?: boolean }) {
  return (
    <View style={[styles.row, !heading && styles.ruled]}>
      {cells.map((cell, column) => (
        <Text
          key={column}
          style={[heading ? CommonStyles.regularBold : CommonStyles.regular, styles.cell, column > 0 && styles.figure]}
        >
          {asText(cell)}
        </Text>
      ))}
    </View>
  );
}

/**
 * Each row is laid out by itself, so the equal flex of the cells is what lines the columns up. The
 * rule is drawn above a row, and the heading goes without one.
 */
const styles = StyleSheet.create({
  totals: { gap: 8 },
  row: { flexDirection: 'row', gap: 8, paddingVertical: 10 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  cell: { flex: 1 },
  figure: { textAlign: 'right' },
});
