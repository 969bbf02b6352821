import { useState } from 'react';
import { send } from '#/core/api/send';
import { toast } from '#/core/api/tell';
import { usePagedList } from '#/core/api/usePagedList';
import { useSettled } from '#/core/api/useSearch';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { InstallerItem } from './InstallerItem';
import type { InstallerListing } from './listing';
import { Mode, sourceOf, titles } from './modes';
import { tellOfInstallers } from './tellOfInstallers';
import { useTicks } from './useTicks';

/** The directory of installers, those of a project, or those whom the customer can ask for a quote. */
export function FindMoreInstaller({ route }: ScreenProps<'FindMoreInstaller'>) {
  const mode = route.params.isFrom;
  const proj_id = asText(route.params.projectId);
  const asksForQuotes = mode === Mode.quotes;
  // Undefined until the user types: an emptied box is still a search.
  const [typed, setTyped] = useState<string>();
  const [name, setName] = useSettled(typed);
  const { operation, fields, refusalMeans } = sourceOf(mode, proj_id, name);
  const installers = usePagedList<InstallerListing>(operation, fields, { refusalMeans });
  const ticks = useTicks();
  useHeader({ title: titles[mode] });

  async function refresh() {
    setTyped(undefined);
    if (name === undefined) await installers.refresh();
    else setName(undefined);
  }

  async function sendQuery() {
    if (!ticks.ids.length) return toast('Please select at least one installer');
    const outcome = await send('sendquery', { installer_id: ticks.ids.join(','), proj_id });
    if (tellOfInstallers(outcome, null)) push('ThankYou');
  }

  return (
    <Screen scroll={false} footer={asksForQuotes && <Button title={t('sendQueryGetQuotes')} onPress={sendQuery} />}>
      {mode !== Mode.connected && <SearchBarComponent searchValue={typed ?? ''} onSearch={setTyped} />}
      <PagedList
        list={{ ...installers, refresh }}
        renderItem={item => (
          <InstallerItem
            item={item}
            showCorrectImage={asksForQuotes}
            isSelected={ticks.has(item.id)}
            onPress={() => ticks.toggle(item.id)}
          />
        )}
      />
    </Screen>
  );
}
