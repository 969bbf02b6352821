import { StyleSheet, View } from 'react-native';
import type { Filter } from '#/core/values/inputFilters';
import { TwoWaySwitch } from '#/ui/controls/TwoWaySwitch';
import { FloatingTextInput } from './FloatingTextInput';

export const SQUARE_METRES = '2001';
export const SQUARE_FEET = '2002';

const units = [
  { id: SQUARE_METRES, text: 'm²' },
  { id: SQUARE_FEET, text: 'ft²' },
] as const;

type Props = {
  label: string;
  inputValue: string;
  onChangeText: (area: string) => void;
  filter: Filter;
  unit: string;
  /** Marked while there is no unit. */
  shownUnit?: string;
  onUnitChange: (unit: string) => void;
};

/** A roof's area beside its unit. Another unit converts nothing. */
export function AreaField({ unit, shownUnit, onUnitChange, ...field }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <FloatingTextInput {...field} keyboardType="numeric" />
      </View>
      <TwoWaySwitch
        label="Unit of the area"
        look="unit"
        sides={units}
        value={unit}
        shown={shownUnit}
        onChange={onUnitChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  field: { flex: 1 },
});
