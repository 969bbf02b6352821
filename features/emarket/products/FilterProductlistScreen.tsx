import { returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { today } from '#/core/values/dates';
import { ServerFilterForm } from '#/ui/filters/ServerFilterForm';
import type { SelectedFilter, ServerFilterGroup } from '#/ui/filters/serverGroups';
import { useHeader } from '#/ui/page/useHeader';
import { CartButton } from '../cart/CartButton';

/** Edits a category's filters and hands them back to its list. */
export function FilterProductlistScreen({ route }: ScreenProps<'FilterProductlistScreen'>) {
  const { categoryId, filterListResponse = [] } = route.params;
  useHeader({ right: <CartButton badge={false} /> });

  const handBack = (selectedFilters: SelectedFilter[] | undefined, groups: ServerFilterGroup[]) =>
    returnTo('ProductListScreen', { selectedFilters, categoryId, filterListResponse: groups });

  return (
    <ServerFilterForm
      groups={filterListResponse}
      onApply={handBack}
      onClear={groups => handBack(undefined, groups)}
      yearsFirst
      firstDay={today()}
    />
  );
}
