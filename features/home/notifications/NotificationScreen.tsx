/*
 * Shows the paged log with a search field, chips for dates and two sheets for finer filters.
 * `useNotificationLog` owns the filters: `choose` changes what is marked, and `restart` also
 * fetches the list anew from page 1. The search text lives here, since it filters rows that have
 * arrived and isn't part of a request. A tap marks an entry as read first and then opens the
 * screen that `logTarget` names.
 */
import { useEffect, useRef, useState } from 'react';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { open } from '#/core/navigation/navigation';
import { useUser } from '#/core/store/useStore';
import { Button } from '#/ui/controls/Button';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { CustomRange } from './CustomRange';
import { DateChips } from './DateChips';
import { CUSTOM_RANGE, matching, type NotificationLogEntry } from './log';
import { NotificationItem } from './NotificationItem';
import { NotificationTypes } from './NotificationTypes';
import { logTarget, projectOf } from './routing';
import { useNotificationLog } from './useNotificationLog';

/** What the server has told the user so far. A tap opens what a message is about. */
export function NotificationScreen() {
  const user = useUser();
  const { list, chosen, choose, restart } = useNotificationLog();
  // One state for both sheets, so they can't be open together.
  const [sheet, setSheet] = useState<'types' | 'range'>();
  const closeSheet = () => setSheet(undefined);
  useHeader({
    right: (
      <FollowUpTopBar
        filterIcon={chosen.notification_type ? 'filter' : 'filter-outline'}
        onFilterPress={() => setSheet('types')}
      />
    ),
  });

  // The server doesn't search: the text starts the log again and picks from what has arrived.
  const [text, setText] = useState('');
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  function handleSearch(next: string) {
    setText(next);
    clearTimeout(rest.current);
    // Each change sets the 300 ms anew, so a word typed quickly causes one restart. The filters
    // are read when the timer fires, so a chip pressed meanwhile isn't lost.
    rest.current = setTimeout(restart, 300);
  }

  // `matching` may leave too few rows to scroll, so a button fetches the next page while there is
  // one.
  const searchesOn = text.trim() !== '' && list.hasMore;

  async function refresh() {
    // Otherwise a search that is still waiting would restart the list a second time.
    clearTimeout(rest.current);
    setText('');
    restart();
  }

  function handleCategoryPress(date_range_id: string) {
    if (date_range_id !== CUSTOM_RANGE) return restart({ date_range_id });
    // The custom range waits for Apply in its sheet; until then the chip is marked but the list
    // keeps its former filters.
    choose({ date_range_id });
    setSheet('range');
  }

  async function openEntry(entry: NotificationLogEntry) {
    const outcome = await send('markAsRead', { id: projectOf(entry) });
    // After a refusal the user reads the reason and stays on this screen.
    if (!tell(outcome, { ok: null })) return;
    const target = logTarget(entry, user);
    if (target) open(target);
  }

  return (
    <Screen scroll={false}>
      <SearchBarComponent searchValue={text} onSearch={handleSearch} />
      <DateChips chosen={chosen.date_range_id} onChoose={handleCategoryPress} />
      <PagedList
        list={{ ...list, rows: matching(list.rows, text), refresh }}
        renderItem={entry => <NotificationItem entry={entry} onPress={() => void openEntry(entry)} />}
        footer={searchesOn ? <Button title="Search older notifications" look="plain" onPress={list.more} /> : undefined}
      />
      <CustomRange
        open={sheet === 'range'}
        onClose={closeSheet}
        range={chosen}
        onChange={choose}
        onApply={() => restart({ date_range_id: CUSTOM_RANGE })}
      />
      <NotificationTypes
        open={sheet === 'types'}
        onClose={closeSheet}
        chosen={chosen.notification_type}
        onChoose={notification_type => restart({ notification_type })}
      />
    </Screen>
  );
}
