import type { ScreenProps } from '#/core/navigation/screens';
import { FilterForm } from '#/ui/filters/FilterForm';
import type { FilterParams } from '#/ui/filters/groups';
import { useHandBack } from '#/ui/filters/useHandBack';
import { usePayload } from '../replies';
import { type BackOfficeEnquiryFilters, type EnquiryFilterLists, type FilterScreenName, groupsOf } from './filters';

/** The filter of the dashboard and of both lists. The name under which it is opened says which. */
export function BackOfficeFilter({ route }: ScreenProps<FilterScreenName>) {
  const { FILTERS, onGoBack } = route.params as FilterParams<BackOfficeEnquiryFilters>;
  const handBack = useHandBack(onGoBack);
  const lists = usePayload<EnquiryFilterLists>('enquiryFilterDropdown', { random: 'cyb3l' }, { isList: true });

  return <FilterForm groups={groupsOf(route.name, lists.reply)} from={lists} filters={FILTERS} onDone={handBack} />;
}
