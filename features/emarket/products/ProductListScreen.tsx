import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { useServerRecord } from '#/core/api/useServerRecord';
import { alertUser } from '#/core/dialogs';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { filterFields, NO_FILTERS, type ServerFilterGroup } from '#/ui/filters/serverGroups';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { CartButton } from '../cart/CartButton';
import { keyOfProduct, type MarketPlaceProduct, openProduct } from './product';
import { ProductComponent } from './ProductComponent';

/** The products of one category, with a search and the filters that the server has for it. */
export function ProductListScreen({ route }: ScreenProps<'ProductListScreen'>) {
  const { categoryId, categoryName, selectedFilters, filterListResponse } = route.params;
  const category_id = asText(categoryId);
  const search = useSearch(0);

  // Each "Apply" asks anew, also when it changes nothing.
  const [applied, setApplied] = useState({ selectedFilters, round: 0 });
  if (applied.selectedFilters !== selectedFilters) setApplied({ selectedFilters, round: applied.round + 1 });

  const list = usePagedList<MarketPlaceProduct>(
    'marketplaceCategoryWiseProductData',
    page => ({ page, category_id, search_keyword: search.text, ...filterFields(applied.selectedFilters) }),
    { keyOf: keyOfProduct, refusalMeans: 'empty', round: applied.round },
  );
  const filters = useServerRecord<{ result?: ServerFilterGroup[] }>('marketPlaceItemFilterList', { category_id });

  function openFilter() {
    const groups = filterListResponse ?? listOf(filters.reply?.result);
    if (groups.length) return push('FilterProductlistScreen', { filterListResponse: groups, categoryId });
    if (filters.problem) void filters.reload(); // so that the next tap may find them
    void alertUser(NO_FILTERS);
  }

  useHeader({
    title: categoryName,
    right: (
      <>
        <FollowUpTopBar filterIcon="filter-outline" onFilterPress={openFilter} />
        <CartButton />
      </>
    ),
  });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <PagedList
        list={list}
        columns={2}
        pull={false}
        emptyText={t('noItemsFound')}
        renderItem={product => <ProductComponent item={product} onPress={() => openProduct(product, categoryId)} />}
      />
    </Screen>
  );
}
