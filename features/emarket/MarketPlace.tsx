import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { Operation } from '#/core/api/endpoints';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { useBanners, useStore } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { Icon } from '#/ui/controls/Icon';
import { MenuTouchableIcon } from '#/ui/controls/MenuTouchableIcon';
import { Card } from '#/ui/page/Card';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { ImageSlider } from '#/ui/viewers/ImageSlider';
import { CartButton } from './cart/CartButton';
import { type MarketPlaceCategory, type MarketPlaceProduct, openProduct } from './products/product';
import { ProductComponent } from './products/ProductComponent';

/** One list of the shop window. "No Record found." leaves it empty without a word. */
function useShelf<Row>(operation: Operation, reloads: { follows: boolean; onFocus?: boolean }) {
  return useServerRecord<{ result?: Row[] }>(
    operation,
    { random: '5' },
    { ...reloads, refusalMeans: 'empty', isList: true, neverEdited: true },
  );
}

/** The shop window: banners, categories and best sellers. It is open to guests. */
export function MarketPlace() {
  const isLoggedIn = useStore(state => state.user.isLoggedIn);
  const banners = useBanners();
  const categories = useShelf<MarketPlaceCategory>('marketPlaceItemCategoryList', { follows: isLoggedIn });
  const bestSellers = useShelf<MarketPlaceProduct>('marketplaceBestSellingProductList', {
    follows: isLoggedIn,
    onFocus: true,
  });

  useHeader({
    title: t('eMarketPlace'),
    right: (
      <>
        <HeaderButton icon="magnify" label="Search products" onPress={() => push('SearchBarMarketPlace')} />
        <CartButton />
      </>
    ),
  });

  return (
    <Screen>
      <View style={styles.banners}>
        <ImageSlider images={banners} />
      </View>
      {isLoggedIn && (
        <Card onPress={() => push('Enquiry History')} label={t('enquiryHistory')} style={styles.history}>
          <Icon name="clipboard-text-clock-outline" color={colors.primary} />
          <Text style={[CommonStyles.titleBold, styles.fill]}>{t('enquiryHistory')}</Text>
          <Icon name="chevron-right" />
        </Card>
      )}
      <Heading text={t('browseByCategory')} />
      <Loaded from={categories}>{({ result }) => <Categories categories={listOf(result)} />}</Loaded>
      <Heading text="Best Selling Products" />
      <Loaded from={bestSellers}>
        {({ result }) => (
          <View style={styles.grid}>
            {listOf(result).map((product, index) => (
              <View key={`${product.product_id} ${index}`} style={styles.cell}>
                <ProductComponent item={product} onPress={() => openProduct(product)} />
              </View>
            ))}
          </View>
        )}
      </Loaded>
    </Screen>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text style={[CommonStyles.extraLargeBold, styles.heading]} accessibilityRole="header">
    {text}
  </Text>
);

function Categories({ categories }: { categories: MarketPlaceCategory[] }) {
  const screen = useWindowDimensions();
  const width = Math.min(screen.width, 480) * 0.21 * Math.max(1, screen.fontScale);
  if (!categories.length) return null;
  return (
    <Card style={styles.categories}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
        {categories.map(({ category_id, category_name, category_icon }, index) => {
          const title = asText(category_name);
          return (
            <View key={`${category_id} ${index}`} style={{ width }}>
              <MenuTouchableIcon
                item={category_icon ? { title, image: category_icon } : { title, icon: 'image-outline' }}
                onPress={() => push('ProductListScreen', { categoryId: category_id, categoryName: title })}
              />
            </View>
          );
        })}
      </ScrollView>
    </Card>
  );
}

const styles = StyleSheet.create({
  banners: { marginHorizontal: -16 }, // the slider is as wide as the window
  history: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  heading: { marginTop: 6 },
  categories: { padding: 0 },
  tiles: { paddingVertical: 14, paddingHorizontal: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginHorizontal: -6, paddingBottom: 48 },
  cell: { width: '50%', paddingHorizontal: 6 },
});
