import { useState } from 'react';
import { FlatList } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { toggled } from '#/core/values/toggled';
import { matching, textOf } from '#/ui/choices/choices';
import { TickCard } from '#/ui/choices/TickRow';
import { Button } from '#/ui/controls/Button';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { ProposalMake } from './proposal';

/** Picks the makes of module or of inverter for a proposal. */
export function ModuleInverterMake({ route, navigation }: ScreenProps<'ModuleInverterMake'>) {
  const { lead_id, type, onGoBack, selectedItems } = route.params;
  const offered = useServerRecord<{ msg?: string; result?: ProposalMake[] }>(
    'leadsGetModuleMake',
    { lead_id: String(lead_id), get_module_inv: type === 'module' ? '0' : '1' },
    { isList: true },
  );
  useOnReply(offered, ({ msg }) => toast(msg));
  const makes = listOf(offered.reply?.result);
  const [search, setSearch] = useState('');
  const [ids, setIds] = useState(() => selectedItems.map(({ id }) => String(id)));
  const isSelected = ({ id }: ProposalMake) => ids.includes(String(id));
  const toggle = (id: string) => setIds(toggled(ids, id));

  function select() {
    // Without any makes nothing could be chosen, and an empty pick would wipe the proposal's.
    if (makes.length) onGoBack(makes.filter(isSelected), type);
    navigation.goBack();
  }

  return (
    <Screen scroll={false} footer={<Button title="Select" onPress={select} />}>
      <SearchBarComponent searchValue={search} onSearch={setSearch} />
      <Loaded from={offered}>
        {() => (
          <FlatList
            data={matching(makes, search)}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="handled"
            initialNumToRender={16}
            contentContainerStyle={CommonStyles.mainBody}
            ListEmptyComponent={<NoDataComponent />}
            renderItem={({ item }) => (
              <TickCard title={textOf(item)} ticked={isSelected(item)} onPress={() => toggle(String(item.id))} />
            )}
          />
        )}
      </Loaded>
    </Screen>
  );
}
