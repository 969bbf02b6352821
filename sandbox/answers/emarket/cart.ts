import { shopProducts } from '../../data/trade/shop';
import { cartRows, type OrderLine } from '../../data/trade/shopOrders';
import { type Answers, type Ask, ok, refused } from '../../engine/answers';
import { byId, nextId, remove } from '../../engine/table';
import { detailsOf } from './catalogue';

type Entry = { product_id: string | number; quantity: string | number; quantity_detail?: string };

/** The lines of `cart_items`, without those of unknown products. */
export const linesIn = (cartItems = '[]'): OrderLine[] =>
  (JSON.parse(cartItems) as Entry[])
    .filter(({ product_id }) => byId(shopProducts, product_id))
    .map(({ product_id, quantity, quantity_detail = 'NOS' }) => ({
      productId: Number(product_id),
      quantity,
      unit: quantity_detail,
    }));

export const buyerOf = ({ account }: Ask) => account && Number(account.record.cus_id);
export const signInFirst = refused('Please sign in first.');

const rowsOf = (ask: Ask) => cartRows.of(ask.db).filter(({ buyerId }) => buyerId === buyerOf(ask));
const gone = refused('This item is no longer in your cart.');

function add(ask: Ask, buyerId: number, line: OrderLine) {
  const known = rowsOf(ask).find(({ productId, unit }) => productId === line.productId && unit === line.unit);
  if (known) known.quantity = line.quantity;
  else cartRows.of(ask.db).push({ ...line, id: nextId(cartRows.of(ask.db), 'id'), buyerId });
  return ok({ msg: 'Added to your cart.' });
}

/** A change brings every row of the cart, in the order in which they were listed. */
function change(ask: Ask, lines: OrderLine[]) {
  const rows = rowsOf(ask);
  const row = byId(rows, ask.fields.cart_id);
  const line = row && lines[rows.indexOf(row)];
  if (!line || line.productId !== row.productId) return gone;
  Object.assign(row, line);
  return ok({ msg: 'Your cart is updated.' });
}

export const cartAnswers: Answers = {
  marketPlaceCartdetail: ask => {
    if (!ask.account) return signInFirst;
    const result = rowsOf(ask).map(({ id, productId, quantity, unit }) => ({
      cart_id: id,
      ...detailsOf(byId(shopProducts, productId)!),
      quantity,
      quantity_detail: unit,
    }));
    return ok({ result });
  },

  marketPlaceManageCart: ask => {
    const buyerId = buyerOf(ask);
    const lines = linesIn(ask.fields.cart_items);
    if (!buyerId) return signInFirst;
    if (!lines[0]) return refused('This product is no longer on offer.');
    return ask.fields.cart_id ? change(ask, lines) : add(ask, buyerId, lines[0]);
  },

  marketPlaceRemoveItemFromCart: ask =>
    remove(cartRows.of(ask.db), byId(rowsOf(ask), ask.fields.cart_id)) ? ok({ msg: 'Removed from your cart.' }) : gone,
};
