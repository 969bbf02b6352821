import { isOn } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';

export type MarketPlaceCategory = { category_id: Id; category_name?: string | null; category_icon?: string | null };

/** The lists send what a card shows; the rest comes with a product's details. */
export type MarketPlaceProduct = {
  product_id: Id;
  category_id: Id;
  product_name?: string | null;
  product_image?: string | null;
  make_name?: string | null;
  category_name?: string | null;
  /** One or more parts; empty or 0 when there is no price. */
  price?: string | number | null;
  is_price_show?: unknown;
  /** The Wp of one unit. */
  rating?: number | string | null;
  /** "radio": counted in one of the units of `option`; "text": a plain count, with kWp beside it. */
  quantity_input_option?: { type?: string | null; option?: ServerList<string> } | null;
  similar_products?: ServerList<MarketPlaceProduct>;
};

const PRICE_SEPARATOR = ' | ';

/** The first parts of a product's price, or all of them; "" when it has none. */
export const priceOf = ({ price }: Pick<MarketPlaceProduct, 'price'>, parts?: number) =>
  isOn(price) ? asText(price).split(PRICE_SEPARATOR).slice(0, parts).join(PRICE_SEPARATOR) : '';

/** The units among which the buyer chooses; nothing for a product that is simply counted. */
export function unitsOf(product: MarketPlaceProduct | undefined) {
  const input = product?.quantity_input_option;
  return input?.type === 'radio' ? listOf(input.option) : undefined;
}

/** What a product's details are opened with. */
export const detailsOf = (product: MarketPlaceProduct, categoryId = product.category_id) => ({
  categoryId,
  productId: product.product_id,
  product_name: asText(product.product_name),
});

export const openProduct = (product: MarketPlaceProduct, categoryId?: Id) =>
  push('MarketPlaceProductDetailsScreen', detailsOf(product, categoryId));

/** Each category may count its products by itself. */
export const keyOfProduct = ({ category_id, product_id }: MarketPlaceProduct) => `${category_id} ${product_id}`;
