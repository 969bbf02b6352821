import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import type { MarketPlaceProduct } from '../products/product';

/** The unit of a product that is simply counted. */
export const PLAIN_UNIT = 'NOS';

/** How much of which product: what the server is told of a row. */
export type CartEntry = { category_id: Id; product_id: Id; quantity: number | string; quantity_detail?: string | null };

/** A row of either cart. Only the server's have a `cart_id`. */
export type CartItem = MarketPlaceProduct & CartEntry & { cart_id?: Id };

/** The text that travels as `cart_items`. */
export const getProductData = (entries: CartEntry[]) =>
  JSON.stringify(
    entries.map(({ category_id, product_id, quantity, quantity_detail }) => ({
      category_id,
      product_id,
      quantity,
      quantity_detail,
    })),
  );

/** The same for a whole cart, whose ids travel as texts. */
export const productDataOfCart = (rows: CartItem[]) =>
  getProductData(
    rows.map(row => ({ ...row, category_id: asText(row.category_id), product_id: asText(row.product_id) })),
  );
