import Svg, { Circle, Polyline } from 'react-native-svg';
import { colors } from '#/ui/theme/colors';
import { Chart, type ChartProps } from './Chart';

const EDGE = 6; // what stands over the plot, such as half a circle on its border: Android would cut it off

/** Values as one line. */
export const LineChart = (props: ChartProps) => (
  <Chart {...props}>
    {({ width, height, column, yOf, selected }) => {
      const places = props.points.map(({ y }, index) => [(index + 0.5) * column, yOf(y)] as const);
      const chosen = selected === undefined ? undefined : places[selected];
      return (
        <Svg
          width={width + 2 * EDGE}
          height={height + 2 * EDGE}
          viewBox={`${-EDGE} ${-EDGE} ${width + 2 * EDGE} ${height + 2 * EDGE}`}
          style={{ margin: -EDGE }}
        >
          <Polyline
            points={places.map(place => place.map(part => part.toFixed(1)).join(',')).join(' ')}
            fill="none"
            stroke={colors.primary}
            strokeWidth={2.5}
            strokeLinejoin="round"
            strokeLinecap="round"
          />
          {(places.length === 1 ? places : chosen ? [chosen] : []).map(([x, y]) => (
            <Circle key={x} cx={x} cy={y} r={5} fill={colors.primary} />
          ))}
        </Svg>
      );
    }}
  </Chart>
);
