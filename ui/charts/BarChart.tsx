import { StyleSheet, View } from 'react-native';
import { within } from '#/core/values/within';
import { colors } from '#/ui/theme/colors';
import { Chart, type ChartProps } from './Chart';

const SLIVER = 2; // points by which a bar without a value still shows

/** Values as bars. */
export const BarChart = (props: ChartProps) => (
  <Chart {...props}>
    {({ column, scale, yOf }) => {
      const ground = yOf(within(0, scale.from, scale.to));
      const width = Math.min(column * 0.7, 32);
      return props.points.map(({ y }, index) => {
        const end = yOf(y);
        const height = Math.max(Math.abs(ground - end), SLIVER);
        const below = y < 0 && end > ground;
        return (
          <View
            key={index}
            style={[
              styles.bar,
              below ? styles.below : styles.above,
              { left: index * column + (column - width) / 2, width, top: below ? ground : ground - height, height },
            ]}
          />
        );
      });
    }}
  </Chart>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', backgroundColor: colors.primary },
  above: { borderTopLeftRadius: 3, borderTopRightRadius: 3 },
  below: { borderBottomLeftRadius: 3, borderBottomRightRadius: 3 },
});
