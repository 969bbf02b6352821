import { StyleSheet, View } from 'react-native';
import { TwoWaySwitch } from '#/ui/controls/TwoWaySwitch';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { measured } from './choices';
import { unitSides } from './units';

type Props = {
  title: string;
  value: string;
  onValueChange: (text: string) => void;
  /** The unit's code; one that is neither metres nor feet marks no button. */
  flag: string;
  onChangeFlag: (code: string) => void;
  squareUnits?: boolean;
  required?: boolean;
  error?: string;
};

/** A length or an area with its unit. Another unit leaves the number as it is. */
export function ConvertibleTextInput(props: Props) {
  const { title, value, onValueChange, flag, onChangeFlag, squareUnits = false, required, error } = props;
  return (
    <View style={styles.row}>
      <View style={styles.value}>
        <FloatingTextInput
          label={title}
          inputValue={value}
          onChangeText={onValueChange}
          filter={measured}
          keyboardType="numeric"
          required={required}
          error={error}
        />
      </View>
      <View style={styles.unit}>
        <TwoWaySwitch
          look="unit"
          label={`Unit of ${title}`}
          sides={unitSides(squareUnits)}
          value={flag}
          onChange={onChangeFlag}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  value: { flex: 1 },
  unit: { marginTop: 10 }, // ends with the field's line, also above an error
});
