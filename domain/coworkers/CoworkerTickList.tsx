import { StyleSheet, View } from 'react-native';
import { TickRow } from '#/ui/choices/TickRow';
import { colors } from '#/ui/theme/colors';

export type Coworker = { email?: string | null };

export type TickListProps<Row> = {
  coworkers: Row[];
  /** Each operation has its own field for the name. */
  nameOf: (coworker: Row) => string | null | undefined;
  isTicked: (coworker: Row) => boolean;
  /** Only one can be chosen. */
  single?: boolean;
  onPress: (coworker: Row) => void;
};

/** The co-workers to whom something can be handed, for the inside of a card. The screen keeps who is ticked. */
export function CoworkerTickList<Row extends Coworker>({
  coworkers,
  nameOf,
  isTicked,
  single,
  onPress,
}: TickListProps<Row>) {
  return (
    <View>
      {coworkers.map((coworker, index) => (
        <TickRow
          key={index}
          title={nameOf(coworker)}
          detail={coworker.email}
          ticked={isTicked(coworker)}
          single={single}
          onPress={() => onPress(coworker)}
          style={index > 0 && styles.divided}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ divided: { borderTopWidth: 1, borderTopColor: colors.inActiveBackground } });
