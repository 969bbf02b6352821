import { useState } from 'react';
import { useOnReply } from '#/core/api/useOnReply';
import { usePagedList } from '#/core/api/usePagedList';
import { useServerRecord } from '#/core/api/useServerRecord';
import { sheetHasClosed } from '#/platform/sheetHasClosed';
import type { Choice } from '#/ui/choices/choices';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { CustomRangeSheet } from './CustomRangeSheet';
import { EnquiryCard, type EnquiryHistoryItem } from './EnquiryCard';
import { FilterChips } from './FilterChips';
import {
  type ChipKey,
  type EnquiryHistoryFilters,
  type FilterData,
  isCustomRange,
  toFields,
  withChoice,
} from './historyFilters';

// An enquiry about several products may have a row for each.
const keyOf = (row: EnquiryHistoryItem) => `${row.encode_enquiry_id} ${row.product_name}`;
const card = (enquiry: EnquiryHistoryItem) => <EnquiryCard enquiry={enquiry} />;

/** The signed-in buyer's quote enquiries. */
export function EnquiryHistoryListScreen() {
  // The chips are ahead of the list while a custom range waits for its days.
  const [filters, setFilters] = useState<EnquiryHistoryFilters>({});
  const [asked, setAsked] = useState({ search_keyword: '' });
  const [asksForDays, setAsksForDays] = useState(false);

  const [pagesSeen, setPagesSeen] = useState(0);
  const list = usePagedList<EnquiryHistoryItem>('userWiseEnquiryList', page => ({ page, ...asked }), {
    keyOf,
    refusalMeans: 'empty',
  });
  useOnReply(list, () => setPagesSeen(seen => seen + 1));
  const options = useServerRecord<{ result?: FilterData }>(
    'marketPlaceSubmitEniquiryHistoryFilterData',
    { random: '5' },
    { isList: true, neverEdited: true, when: pagesSeen > 0, follows: pagesSeen },
  );

  function ask(next: EnquiryHistoryFilters, search_keyword = asked.search_keyword) {
    setFilters(next);
    setAsked({ search_keyword, ...toFields(next) });
  }

  async function choose(key: ChipKey, choice?: Choice) {
    const next = withChoice(filters, key, choice);
    if (!isCustomRange(key, choice)) return ask(next);
    setFilters(next);
    await sheetHasClosed(); // the chip's own
    setAsksForDays(true);
  }

  return (
    <Screen scroll={false}>
      <SearchBarComponent searchValue={asked.search_keyword} onSearch={text => ask(filters, text)} />
      {options.reply && <FilterChips options={options.reply.result || {}} filters={filters} onChoose={choose} />}
      {options.problem ? <TryAgainBar problem={options.problem} onPress={options.reload} /> : null}
      <PagedList list={list} pull={false} renderItem={card} />
      <CustomRangeSheet
        open={asksForDays}
        onClose={() => setAsksForDays(false)}
        onApply={custom => ask({ ...filters, custom })}
      />
    </Screen>
  );
}
