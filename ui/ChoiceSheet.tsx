import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { type Choice, matching, sameId, textOf } from './choices';
import { CustomBottomSheet } from './CustomBottomSheet';
import { Icon } from './Icon';
import { colors } from './theme/colors';
import { CommonStyles } from './theme/CommonStyles';

const ROW = 48;
const SEARCH_FROM = 9; // entries; fewer are seen at a glance

type Props<Entry extends Choice> = {
  title: string;
  open: boolean;
  onClose: () => void;
  choices: Entry[];
  value?: string | number | null;
  onChoose: (choice: Entry) => void;
  emptyText?: string;
};

/** A sheet of entries, with a search when there are many. */
export function ChoiceSheet<Entry extends Choice>({ title, open, onClose, choices, value, onChoose, emptyText = 'Nothing to choose here' }: Props<Entry>) {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const searchable = choices.length >= SEARCH_FROM;
  const found = matching(choices, searchable ? search : '');
  const start = choices.findIndex(choice => sameId(choice.id, value));

  return (
    <CustomBottomSheet
      isVisible={open}
      toggleModal={onClose}
      title={title}
      height={searchable ? height * 0.7 : undefined}
      searchBar={searchable}
      searchValue={search}
      onSearch={setSearch}
      resetSearch={() => setSearch('')}
    >
      <FlatList
        data={found}
        keyExtractor={choice => String(choice.id)}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={14}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        initialScrollIndex={searchable && !search && start > 6 ? start - 2 : undefined}
        ListEmptyComponent={<Text style={[CommonStyles.regular, styles.empty]}>{choices.length ? 'No Result found' : emptyText}</Text>}
        renderItem={({ item }) => (
          <ChoiceRow
            text={textOf(item)}
            chosen={sameId(item.id, value)}
            onPress={() => {
              setSearch('');
              onChoose(item);
            }}
          />
        )}
      />
    </CustomBottomSheet>
  );
}

function ChoiceRow({ text, chosen, onPress }: { text: string; chosen: boolean; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={text}
      accessibilityState={{ selected: chosen }}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={[chosen ? CommonStyles.regularBold : CommonStyles.regular, styles.text]} numberOfLines={2}>
        {text}
      </Text>
      {chosen && <Icon name="check" color={colors.primary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: ROW, paddingHorizontal: 20, gap: 12 },
  pressed: { backgroundColor: colors.light_gray },
  text: { flex: 1 },
  empty: { padding: 28, textAlign: 'center', color: colors.textGray },
});
