import { Pressable, StyleSheet, Text, View } from 'react-native';
import { expectSecondTap } from '#/core/store/secondTap';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { textOn } from '#/ui/theme/textOn';
import { Icon, type IconName } from './Icon';

type Props = {
  text: string;
  color: string;
  /** Filled with the colour, in place of a dot of it. */
  filled?: boolean;
  /** The text's colour, in place of the one that is best to read. */
  ink?: string;
  /** Behind the text: says what a press does. */
  icon?: IconName;
  onPress?: () => void;
  /** What a press does, for screen readers, where the text doesn't say it. */
  label?: string;
};

/** A word on its colour: a status, a category. The colours stand in the table that knows the words. */
export function Chip({ text, color, filled = false, ink: given, icon, onPress, label = text }: Props) {
  const ink = given ?? textOn(filled ? color : 'white');
  const chip = (
    <View style={[styles.chip, filled && [styles.filled, { backgroundColor: color }]]}>
      {!filled && <View style={[styles.tint, { backgroundColor: color }]} />}
      {!filled && <View style={[styles.dot, { backgroundColor: color }]} />}
      <Text style={[filled ? CommonStyles.smallBold : CommonStyles.small, styles.text, { color: ink }]}>{text}</Text>
      {icon && <Icon name={icon} size={16} color={ink} />}
    </View>
  );
  if (!onPress) return <View style={styles.place}>{chip}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => {
        if (icon === 'close') expectSecondTap(); // it would remove the next one, which takes its place
        onPress();
      }}
      style={({ pressed }) => [styles.place, styles.target, pressed && styles.pressed]}
    >
      {chip}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center' }, // keeps the chip as small as its word, in a row or a column
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  filled: { borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.12)' }, // a white one stays a chip on a white card
  tint: { ...StyleSheet.absoluteFill, borderRadius: 14, opacity: 0.13 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { flexShrink: 1 },
  target: { minHeight: 44 },
  pressed: { opacity: 0.7 },
});
