import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

const ROW = 44;

type Props<Value extends string | number> = { values: readonly Value[]; marked: Value; onMark: (value: Value) => void };

/** A short column of values to scroll through; the marked one stands out. */
export function ScrolledChoice<Value extends string | number>({ values, marked, onMark }: Props<Value>) {
  const list = useRef<ScrollView>(null);
  const showMarked = () =>
    list.current?.scrollTo({ y: Math.max(0, values.indexOf(marked) - 1) * ROW, animated: false });
  return (
    <ScrollView
      ref={list}
      onLayout={showMarked}
      showsVerticalScrollIndicator={false}
      style={styles.column}
      contentContainerStyle={styles.rows}
    >
      {values.map(value => (
        <Pressable
          key={value}
          accessibilityRole="button"
          aria-selected={value === marked}
          onPress={() => onMark(value)}
          style={styles.row}
        >
          <Text
            maxFontSizeMultiplier={1.3}
            style={value === marked ? [CommonStyles.extraLargeBold, styles.marked] : CommonStyles.regular}
          >
            {value}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  rows: { paddingBottom: 4 * ROW }, // so that the last values can stand as high as the others
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  marked: { color: colors.black },
});
