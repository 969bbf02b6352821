import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { isOn } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { alertUser } from '#/core/dialogs';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { TryAgainBar, Waiting } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { addToCart } from '../cart/cart';
import { CartButton } from '../cart/CartButton';
import { getProductData, PLAIN_UNIT } from '../cart/cartItem';
import { linkingRating, ONE } from '../cart/quantity';
import { QuantityChooser } from '../cart/QuantityChooser';
import { detailsOf, type MarketPlaceProduct, priceOf, unitsOf } from './product';
import { ProductComponent } from './ProductComponent';
import { ProductPicture } from './ProductPicture';

/** One product, with how much of it is wanted: for the cart, or straight for a quote. */
export function MarketPlaceProductDetailsScreen({ route, navigation }: ScreenProps<'MarketPlaceProductDetailsScreen'>) {
  const { categoryId, productId, product_name } = route.params;
  const record = useServerRecord<{ result?: MarketPlaceProduct }>('marketPlaceProductDeatils', {
    category_id: asText(categoryId),
    product_id: asText(productId),
  });
  const product = record.reply?.result || undefined;
  const [amount, setAmount] = useState(ONE);
  const [chosenUnit, setUnit] = useState<string>();
  useHeader({ title: product_name, right: <CartButton /> });

  const units = unitsOf(product);
  const unit = units ? (chosenUnit ?? units[0]) : PLAIN_UNIT;
  const entry = { category_id: categoryId, product_id: productId, quantity: amount.quantity, quantity_detail: unit };

  function add() {
    if (amount.quantity === 0) void alertUser('Please enter a valid quantity.');
    else void addToCart(entry, product);
  }

  const askForQuote = () => push('MarketPlaceEnquiryFormScreen', { categoryId, productData: getProductData([entry]) });

  function showSimilar(similar: MarketPlaceProduct) {
    setUnit(undefined);
    navigation.setParams(detailsOf(similar));
  }

  if (record.loading)
    return (
      <Screen scroll={false}>
        <Waiting />
      </Screen>
    );
  return (
    <Screen
      footer={
        <SideBySide>
          <Button title="Add to Cart" look="quiet" onPress={add} style={styles.button} />
          <Button title="Request A Quote" onPress={askForQuote} style={styles.button} />
        </SideBySide>
      }
    >
      {record.problem ? <TryAgainBar problem={record.problem} onPress={record.reload} /> : null}
      <Card style={styles.picture}>
        <ProductPicture url={product?.product_image} />
      </Card>
      <Card style={styles.info}>
        <Facts {...product} />
        <QuantityChooser
          amount={amount}
          onChange={setAmount}
          rating={linkingRating(categoryId, product?.rating)}
          withKwp={!units}
          units={units}
          unit={unit}
          onUnit={setUnit}
        />
      </Card>
      <SimilarProducts products={listOf(product?.similar_products)} onPress={showSimilar} />
    </Screen>
  );
}

function Facts({ product_name, make_name, category_name, is_price_show, price }: Partial<MarketPlaceProduct>) {
  const shown = isOn(is_price_show) && priceOf({ price }, 1);
  return (
    <>
      <Text style={CommonStyles.extraLargeBold} numberOfLines={2}>
        {product_name}
      </Text>
      <Text style={[CommonStyles.regular, styles.origin]}>
        {`Brand: ${asText(make_name)}   |  Category: ${asText(category_name)}`}
      </Text>
      <View style={CommonStyles.SeparatorLine} />
      <Text
        style={shown ? [CommonStyles.extraLargeBold, styles.price] : [CommonStyles.title, styles.noPrice]}
        numberOfLines={1}
      >
        {shown || 'Price not available'}
      </Text>
    </>
  );
}

type SimilarProps = { products: MarketPlaceProduct[]; onPress: (product: MarketPlaceProduct) => void };

function SimilarProducts({ products, onPress }: SimilarProps) {
  const width = Math.min(useWindowDimensions().width, 480) / 2.5;
  return (
    <Section title="Similar Products">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.shelf}
        contentContainerStyle={styles.similar}
      >
        {products.map((product, index) => (
          <View key={`${product.product_id} ${index}`} style={{ width }}>
            <ProductComponent item={product} flag={0} onPress={() => onPress(product)} />
          </View>
        ))}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  button: { flexGrow: 1, paddingHorizontal: 8 },
  picture: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 6 },
  info: { gap: 6 },
  origin: { color: colors.textGray },
  price: { color: colors.blueText },
  noPrice: { color: colors.errorText },
  shelf: { marginHorizontal: -14 }, // scrolls up to the card's edges
  similar: { gap: 10, paddingHorizontal: 14, paddingVertical: 4 },
});
