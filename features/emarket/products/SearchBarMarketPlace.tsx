import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchHeader } from '#/ui/lists/SearchHeader';
import { Screen } from '#/ui/page/Screen';
import { Notice, Waiting } from '#/ui/page/states';
import { keyOfProduct, type MarketPlaceProduct, openProduct } from './product';
import { ProductComponent } from './ProductComponent';

const card = (product: MarketPlaceProduct) => <ProductComponent item={product} onPress={() => openProduct(product)} />;

/** Searches the products of all categories. */
export function SearchBarMarketPlace() {
  const search = useSearch();
  const list = usePagedList<MarketPlaceProduct>(
    'marketPlaceSearchProduct',
    page => ({ page, search_keyword: search.text }),
    { keyOf: keyOfProduct, okWhen: 'result', refusalMeans: 'empty' },
  );

  let body = <PagedList list={list} columns={2} pull={false} renderItem={card} />;
  if (search.bar.searchValue === '') body = <Notice icon="store-search-outline" />;
  else if (search.text === '') body = <Waiting />; // the list still holds what was found for no keyword

  return (
    <Screen scroll={false}>
      <SearchHeader plain {...search.bar} />
      {body}
    </Screen>
  );
}
