/*
 * Draws `dateRanges` as a row of chips that scrolls sideways and marks the one whose id equals
 * `chosen`. It keeps no state: a press reports the id through `onChoose`, and the mark moves when
 * the parent passes the new id back.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { dateRanges } from './log';

/** The ranges of dates side by side, one of them chosen. */
export function DateChips({ chosen, onChoose }: { chosen: string; onChoose: (id: string) => void }) {
  // The outer View keeps the row as high as its chips, as a ScrollView by itself grows to fill
  // free space.
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        accessibilityRole="radiogroup"
      >
        {dateRanges.map(({ id, text }) => {
          // A strict comparison, so ids must be texts like `chosen`: '4' matches '4', but the
          // number 4 would not.
          const isChosen = id === chosen;
          return (
            <Pressable
              key={id}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(String(id))}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <Text style={[CommonStyles.regular, isChosen && styles.chosenText]}>{text}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingTop: 10, paddingHorizontal: 16 },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.grey,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.primary, backgroundColor: colors.primary },
  chosenText: { color: colors.white },
});
