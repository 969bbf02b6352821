import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { type Choice, textOf } from '#/ui/choices/choices';
import { ChoiceSheet } from '#/ui/choices/ChoiceSheet';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type ChipKey, chips, type EnquiryHistoryFilters, type FilterData } from './historyFilters';

type Props = {
  options: FilterData;
  filters: EnquiryHistoryFilters;
  /** Without a choice the chip is cleared. */
  onChoose: (key: ChipKey, choice?: Choice) => void;
};

/** The filters of the enquiry history in one row. Each opens the sheet of its options. */
export function FilterChips({ options, filters, onChoose }: Props) {
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled" // holds for the chips' sheets too
        contentContainerStyle={styles.row}
      >
        {chips.map(({ key, name }) => (
          <FilterChip
            key={key}
            name={name}
            options={listOf(options[key])}
            chosen={filters[key]}
            onChoose={choice => onChoose(key, choice)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

type ChipProps = { name: string; options: Choice[]; chosen: Choice | undefined; onChoose: (choice?: Choice) => void };

function FilterChip({ name, options, chosen, onChoose }: ChipProps) {
  const [open, setOpen] = useState(false);
  const color = chosen ? colors.white : colors.black;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        aria-valuetext={chosen && textOf(chosen)}
        onPress={() => setOpen(true)}
        style={styles.target}
      >
        <View style={[styles.chip, chosen && styles.chosen]}>
          <Text style={[CommonStyles.regular, styles.text, { color }]} numberOfLines={1}>
            {chosen ? textOf(chosen) : name}
          </Text>
          <Icon name="chevron-down" size={18} color={color} />
        </View>
      </Pressable>
      <ChoiceSheet
        title={`Select ${name}`}
        open={open}
        onClose={() => setOpen(false)}
        choices={options}
        value={chosen?.id}
        onClear={chosen && (() => onChoose())}
        onChoose={choice => {
          setOpen(false);
          onChoose(choice);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingTop: 6, paddingHorizontal: 16 },
  target: { minHeight: 44, justifyContent: 'center' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 7,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.grey,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.primary, backgroundColor: colors.primary },
  text: { maxWidth: 140 },
});
