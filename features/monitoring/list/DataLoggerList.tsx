import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { push } from '#/core/navigation/navigation';
import type { ScreenParams, ScreenProps } from '#/core/navigation/screens';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { type DataLoggerPlant, PlantRow } from './PlantRow';

const ALL = 'all'; // goes out empty, which no choice can have as its id

const states = [
  { id: ALL, text: 'All' },
  { id: '1', text: 'Active' },
  { id: '0', text: 'Inactive' },
];

function presetOf({ active, inActive }: ScreenParams['DataLoggerList'] = {}) {
  if (Boolean(active) === Boolean(inActive)) return ALL;
  return active ? '1' : '0';
}

/** A partner's plants. They load again when the form or a plant's monitoring closes. */
export function DataLoggerList({ route }: ScreenProps<'DataLoggerList'>) {
  const [state, setState] = useState(presetOf(route.params));
  const search = useSearch();
  const plants = usePagedList<DataLoggerPlant>(
    'dataloggerProjectList',
    page => ({
      per_page: '10',
      page,
      is_online: state === ALL ? '' : state,
      ...(search.text && { search: search.text }),
    }),
    { rowsOf: reply => reply.data, onFocus: true, pullClears: search },
  );

  function filter(tapped: string) {
    if (tapped === state && plants.page > 1) plants.reload();
    setState(tapped);
  }

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <View style={styles.states}>
        <RadioChoice choices={states} value={state} onChange={filter} />
      </View>
      <PagedList list={plants} pull={plants.rows.length > 0} renderItem={plant => <PlantRow plant={plant} />} />
      <FloatingButton label="Add plant" onPress={() => push('PickLocation', { locationFor: 'DataLoggerList' })} />
    </Screen>
  );
}

const styles = StyleSheet.create({ states: { paddingHorizontal: 20 } });
