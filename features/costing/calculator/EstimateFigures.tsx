import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { rupees } from '#/core/values/amounts';
import { asText } from '#/core/values/conversions';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Estimate } from './estimate';

type Tile = { title: string; value: string; icon: IconName; tint: string };

const tilesOf = ({ est_cost, avg_gen, payback, saving_month }: Estimate): Tile[] => [
  { title: 'Estimated Cost', value: rupees(est_cost), icon: 'cash-multiple', tint: '#6495ED' },
  { title: 'Avg. Generation', value: `${asText(avg_gen)} kWh/M`, icon: 'solar-power', tint: colors.primary },
  { title: 'Payback', value: `${asText(payback)} Years`, icon: 'calendar-check-outline', tint: '#009E60' },
  { title: 'Saving', value: `${rupees(saving_month)}/Month`, icon: 'piggy-bank-outline', tint: '#FA4570' },
];

/** The four main figures of an estimate, and what the subsidy leaves to pay. */
export function EstimateFigures({ estimate, signedIn }: { estimate: Estimate; signedIn: boolean }) {
  return (
    <>
      <View style={styles.grid}>
        {tilesOf(estimate).map(({ title, value, icon, tint }) => (
          <Card key={title} style={styles.tile}>
            <Icon name={icon} size={32} color={tint} />
            <Text style={[CommonStyles.titleBold, styles.centred]}>{value}</Text>
            <Text style={[CommonStyles.regular, styles.centred, styles.name]}>{title}</Text>
          </Card>
        ))}
      </View>
      <Card style={styles.amounts}>
        <Amount name={t('subsidyAmount')} value={estimate.est_cost_subsidy} />
        <Amount name={t('costOfSystemAfterSubsidy')} value={estimate.cost_system_after_subsidy}>
          <IconButton
            icon="currency-inr"
            label="Financial Incentives"
            color={colors.primary}
            onPress={() => push('FinancialIncentivesScreen')}
          />
          {signedIn && (
            <IconButton
              icon="information-outline"
              label="Assumptions"
              color={colors.primary}
              onPress={() => push('Assumptions', { proj_id: estimate.proj_id ?? '' })}
            />
          )}
        </Amount>
      </Card>
    </>
  );
}

function Amount({ name, value, children }: { name: string; value: unknown; children?: ReactNode }) {
  return (
    <View style={styles.amount}>
      <View style={styles.words}>
        <Text style={[CommonStyles.regular, styles.name]}>{name}</Text>
        <Text style={CommonStyles.titleBold}>{rupees(value)}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { flexBasis: '40%', flexGrow: 1, alignItems: 'center', gap: 4 },
  centred: { textAlign: 'center' },
  name: { color: colors.textGray },
  amounts: { gap: 12 },
  amount: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: 2 },
});
