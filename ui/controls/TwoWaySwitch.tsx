import { Pressable, StyleSheet, Text, View } from 'react-native';
import { sameId } from '#/ui/choices/choices';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Side<Id> = { id: Id; text: string };

type Props<Id> = {
  /** What is chosen here, for screen readers. */
  label: string;
  sides: readonly [Side<Id>, Side<Id>];
  /** An id of neither side marks none. */
  value: string | number | null | undefined;
  /** The side that is marked while the value is of neither. A tap on it still chooses it. */
  shown?: Id;
  /** Not called for the side that is chosen already. */
  onChange: (id: Id) => void;
  /** wide: fills its line; unit: small and black, beside a field. */
  look?: 'wide' | 'unit';
};

/** Two joined buttons, of which one is chosen: "kW" or "kVA". */
export function TwoWaySwitch<Id extends string | number>({
  label,
  sides,
  value,
  shown,
  onChange,
  look = 'wide',
}: Props<Id>) {
  const disabled = useReadOnly();
  const color = disabled ? colors.gray : look === 'unit' ? colors.black : colors.primary;
  const marked = sides.some(({ id }) => sameId(id, value)) ? value : shown;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={[styles.frame, { borderColor: color }]}>
      {sides.map(({ id, text }, place) => {
        const chosen = sameId(id, marked);
        return (
          <Pressable
            key={id}
            accessibilityRole="radio"
            aria-checked={chosen}
            disabled={disabled}
            onPress={() => sameId(id, value) || onChange(id)}
            style={({ pressed }) => [
              styles.side,
              look === 'wide' && styles.wide,
              place > 0 && { borderLeftWidth: 1, borderColor: color }, // two buttons, also while neither is chosen
              chosen && { backgroundColor: color },
              pressed && styles.pressed,
            ]}
          >
            <Text style={[CommonStyles.regular, styles.text, chosen && styles.chosenText]}>{text}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', borderWidth: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.white },
  side: { minWidth: 48, minHeight: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  wide: { flex: 1 },
  text: { textAlign: 'center' },
  chosenText: { color: colors.white },
  pressed: { opacity: 0.7 },
});
