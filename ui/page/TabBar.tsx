import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FittedText } from '#/platform/FittedText';
import { type Choice, sameId, textOf } from '#/ui/choices/choices';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props<Tab extends Choice> = {
  tabs: readonly Tab[];
  active: Tab['id'];
  onChange: (id: Tab['id']) => void;
  /** The other tabs are grey, not white. */
  grey?: boolean;
};

/** The tabs of a screen, side by side below its header. */
export function TabBar<Tab extends Choice>({ tabs, active, onChange, grey = false }: Props<Tab>) {
  return (
    <View style={styles.bar} accessibilityRole="tablist">
      {tabs.map(tab => {
        const selected = sameId(tab.id, active);
        const Label = textOf(tab).includes(' ') ? Text : FittedText; // a single word can't wrap
        return (
          <Pressable
            key={tab.id}
            accessibilityRole="tab"
            aria-selected={selected}
            onPress={() => onChange(tab.id)}
            style={({ pressed }) => [
              styles.tab,
              grey && styles.grey,
              selected && styles.selected,
              pressed && styles.pressed,
            ]}
          >
            <Label style={[CommonStyles.regularBold, styles.text, selected && styles.selectedText]}>
              {textOf(tab)}
            </Label>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    paddingVertical: 8,
    backgroundColor: colors.white,
  },
  grey: { backgroundColor: colors.upDownImgColor },
  selected: { backgroundColor: colors.primary },
  pressed: { opacity: 0.75 },
  text: { textAlign: 'center' },
  selectedText: { color: colors.white },
});
