import { StyleSheet, View } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import type { ScreenProps } from '#/core/navigation/screens';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { Waiting } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { keyOfProduct, type MarketPlaceProduct, openProduct } from './product';
import { ProductComponent } from './ProductComponent';

const card = (product: MarketPlaceProduct) => <ProductComponent item={product} onPress={() => openProduct(product)} />;

/** Searches the products of all categories. */
export function SearchBarMarketPlace({ navigation }: ScreenProps<'SearchBarMarketPlace'>) {
  const search = useSearch();
  const list = usePagedList<MarketPlaceProduct>(
    'marketPlaceSearchProduct',
    page => ({ page, search_keyword: search.text }),
    { keyOf: keyOfProduct, okWhen: 'result', refusalMeans: 'empty' },
  );

  let body = <PagedList list={list} columns={2} pull={false} renderItem={card} />;
  if (search.bar.searchValue === '') body = <SearchPicture />;
  else if (search.text === '') body = <Waiting />; // the list still holds what was found for no keyword

  return (
    <Screen scroll={false} top>
      <View style={styles.top}>
        <IconButton icon="arrow-left" label="Back" color={colors.primary} onPress={navigation.goBack} />
        <View style={styles.bar}>
          <SearchBarComponent {...search.bar} autoFocus />
        </View>
      </View>
      {body}
    </Screen>
  );
}

const SearchPicture = () => (
  <View style={styles.middle}>
    <View style={styles.disc}>
      <Icon name="store-search-outline" size={84} color={colors.primary} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', paddingLeft: 6 },
  bar: { flex: 1, marginLeft: -14 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 36, borderRadius: 100, backgroundColor: colors.white },
});
