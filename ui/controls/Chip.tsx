import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A word on its colour: a status, a category. The colours stand in the table that knows the words. */
export function Chip({ text, color }: { text: string; color: string }) {
  return (
    <View style={[styles.chip, { backgroundColor: `${color}22` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={CommonStyles.small}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
