import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useId, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { replyOf } from '#/core/api/load';
import { queryClient } from '#/core/api/queryClient';
import { tell } from '#/core/api/tell';
import { useSettled } from '#/core/api/useSearch';
import { placeOf, suggestPlaces, type Suggestion } from '#/core/geo/mapSearch';
import { expectSecondTap } from '#/core/store/secondTap';
import type { Place } from '#/platform/map/projection';
import { Icon } from '#/ui/controls/Icon';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { useBackPress } from '#/ui/page/useBackPress';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** The search over the top of a map: it lists what the typed text may mean and gives the place that is chosen. */
export function PlaceSearch({ onPick }: { onPick: (place: Place) => void }) {
  const [text, setText] = useState('');
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState<Suggestion>();
  const wanted = useRef<Suggestion>(undefined); // typing on or closing the list calls a choice off

  function show(isOpen: boolean) {
    if (!isOpen) expectSecondTap(); // it would reach the map, and set a corner of a roof
    wanted.current = undefined;
    setChosen(undefined);
    setOpen(isOpen);
  }
  useBackPress(open, () => show(false));

  async function choose(suggestion: Suggestion) {
    wanted.current = suggestion;
    setChosen(suggestion);
    Keyboard.dismiss();
    const outcome = await placeOf(suggestion);
    if (wanted.current !== suggestion) return;
    setChosen(undefined);
    if (!tell(outcome)) return; // the list stays for another try
    setText(suggestion.name);
    show(false);
    onPick(outcome.reply);
  }

  function type(typed: string) {
    setText(typed);
    show(typed.trim() !== '');
  }

  return (
    <View style={styles.map} pointerEvents="box-none">
      {open && <Pressable accessible={false} tabIndex={-1} onPress={() => show(false)} style={styles.map} />}
      <SearchBarComponent
        placeholder="Search"
        searchValue={text}
        onSearch={type}
        onSubmitEditing={() => show(text.trim() !== '')}
        style={styles.search}
      />
      {open && <Suggestions text={text.trim()} chosen={chosen} onChoose={choose} />}
    </View>
  );
}

type SuggestionsProps = { text: string; chosen: Suggestion | undefined; onChoose: (suggestion: Suggestion) => void };

function Suggestions({ text, chosen, onChoose }: SuggestionsProps) {
  const [settled] = useSettled(text);
  const search = useId();
  const { data, error, isFetching, refetch } = useQuery(
    {
      queryKey: ['place search', search, settled],
      queryFn: async () => replyOf(await suggestPlaces(settled)),
      placeholderData: keepPreviousData,
    },
    queryClient,
  );

  return (
    <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
      {data?.map(suggestion => (
        <Pressable
          key={suggestion.id}
          accessibilityRole="button"
          accessibilityLabel={[suggestion.name, suggestion.around].filter(Boolean).join(', ')}
          onPress={() => onChoose(suggestion)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          {chosen === suggestion ? (
            <ActivityIndicator color={colors.primary} style={styles.spinner} />
          ) : (
            <Icon name="map-marker-outline" />
          )}
          <View style={styles.words}>
            <Text style={CommonStyles.titleBold}>{suggestion.name}</Text>
            {suggestion.around && <Text style={[CommonStyles.regular, styles.gray]}>{suggestion.around}</Text>}
          </View>
        </Pressable>
      ))}
      {!data?.length && isFetching && (
        <View style={styles.row}>
          <ActivityIndicator color={colors.primary} style={styles.spinner} />
          <Text style={[CommonStyles.title, styles.gray]}>Searching…</Text>
        </View>
      )}
      {data?.length === 0 && !isFetching && (
        <View style={styles.row}>
          <Icon name="map-search-outline" />
          <Text style={[CommonStyles.title, styles.words]}>No place of this name was found.</Text>
        </View>
      )}
      {error && !isFetching && (
        <Pressable accessibilityRole="button" onPress={() => refetch()} style={styles.row}>
          <Icon name="cloud-alert-outline" />
          <Text style={[CommonStyles.title, styles.words]}>{error.message}</Text>
          <Text style={[CommonStyles.titleBold, styles.again]}>Try again</Text>
        </Pressable>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill },
  search: { marginTop: 8, marginBottom: 8 },
  list: {
    flexGrow: 0,
    maxHeight: 330,
    marginHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.3)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: colors.light_gray },
  spinner: { width: 24 },
  words: { flex: 1 },
  gray: { color: colors.textGray },
  again: { color: colors.primary },
});
