import { StyleSheet, View } from 'react-native';
import { open } from '#/core/navigation/navigation';
import type { Target } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { FittedText } from '#/platform/FittedText';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Told } from '../chartData';

export type Totals = Partial<
  Record<'Total_Generation' | 'total_datalogger' | 'total_active_datalogger' | 'total_inactive_datalogger', Told>
>;

type Figure = {
  label: string;
  field: keyof Totals;
  unit?: string;
  icon: IconName;
  ink?: string;
  ground?: string;
  opens?: Target;
};

const figures: Figure[] = [
  { label: 'Total Generation', field: 'Total_Generation', unit: ' kWp', icon: 'solar-power' },
  { label: 'Data Logger', field: 'total_datalogger', icon: 'router-wireless' },
  {
    label: 'Active',
    field: 'total_active_datalogger',
    icon: 'access-point',
    ink: colors.colorGreen,
    ground: '#DCFEDB',
    opens: { screen: 'DataLoggerList', params: { active: '1' } },
  },
  {
    label: 'In-Active',
    field: 'total_inactive_datalogger',
    icon: 'access-point-off',
    ink: colors.colorRed,
    ground: colors.light_skin,
    opens: { screen: 'DataLoggerList', params: { inActive: '0' } },
  },
];

/** The four figures over all loggers. The two states lead to their plants. */
export const FigureCards = ({ totals }: { totals: Totals }) => (
  <View style={styles.grid}>
    {figures.map(({ label, field, unit = '', icon, ink = colors.white, ground = colors.primary, opens }) => (
      <Card key={field} onPress={opens && (() => open(opens))} style={styles.card}>
        <View style={[styles.square, { backgroundColor: ground }]}>
          <Icon name={icon} size={20} color={ink} />
        </View>
        <View style={styles.words}>
          <FittedText style={CommonStyles.titleBold}>
            {asText(totals[field]) + unit || '\u00a0' /* keeps its line */}
          </FittedText>
          <FittedText style={[CommonStyles.small, styles.label]}>{label}</FittedText>
        </View>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  card: { flexBasis: '40%', flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10 },
  square: { width: 34, height: 34, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
  label: { color: colors.textGray },
});
