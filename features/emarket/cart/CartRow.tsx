import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isOn } from '#/core/api/flags';
import { asText } from '#/core/values/conversions';
import { Icon } from '#/ui/controls/Icon';
import { DeleteButton } from '#/ui/controls/rowButtons';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { priceOf } from '../products/product';
import { BrandAndCategory } from '../products/ProductComponent';
import { ProductPicture } from '../products/ProductPicture';
import type { CartItem } from './cartItem';

type Props = { row: CartItem; onRemove: () => void; onQuantity: () => void };

export function CartRow({ row, onRemove, onQuantity }: Props) {
  const name = asText(row.product_name);
  const price = isOn(row.is_price_show) && priceOf(row);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text style={[CommonStyles.titleBold, styles.fill]}>{name}</Text>
        <DeleteButton label={`Remove ${name}`} onPress={onRemove} style={styles.remove} />
      </View>
      <View style={styles.body}>
        <View style={styles.picture}>
          <ProductPicture url={row.product_image} />
        </View>
        <View style={styles.facts}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Quantity of ${name}`}
            aria-valuetext={`${asText(row.quantity)} ${asText(row.quantity_detail)}`}
            onPress={onQuantity}
            style={[styles.line, styles.quantity]}
          >
            <View style={[styles.line, styles.box]}>
              <Text style={CommonStyles.regularBold}>{`Qty:  ${asText(row.quantity)}`}</Text>
              <Icon name="chevron-down" size={20} />
            </View>
            <Text style={CommonStyles.regular}>{row.quantity_detail}</Text>
          </Pressable>
          <BrandAndCategory of={row} />
          {price ? <Text style={[CommonStyles.regularBold, styles.price]}>{price}</Text> : null}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1, paddingVertical: 6 },
  remove: { marginRight: -10 },
  body: { flexDirection: 'row', gap: 14, paddingTop: 4, borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  picture: { width: 60, marginTop: 6 },
  facts: { flex: 1, gap: 2 },
  quantity: { alignSelf: 'flex-start', minHeight: 44 },
  box: {
    paddingVertical: 5,
    paddingLeft: 10,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: colors.grey,
    borderRadius: 8,
  },
  price: { marginTop: 2, color: colors.primary },
});
