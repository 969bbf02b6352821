import { asNumber, asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { sameId } from '#/ui/choices/choices';

/** How much is wanted. The kWp only help to find the quantity: they are never stored or sent. */
export type Amount = { quantity: number; kWp: number };

export const ONE: Amount = { quantity: 1, kWp: 1 };

const MOST = 10_000;
const SOLD_BY_RATING = 1;

export const lowered = (count: number) => (count > 1 ? count - 1 : count);
export const raised = (count: number) => (count < MOST ? count + 1 : count);

/** A typed or stored count: 1 for an empty text, 0 for one that is no number or less than that. */
export function countIn(value: unknown) {
  const text = asText(value).trim();
  return text === '' ? 1 : Math.max(0, parseInt(text, 10) || 0);
}

/** The Wp by which a product's quantity and kWp follow each other; 0 where they don't. */
export const linkingRating = (categoryId: Id, rating: unknown) =>
  sameId(categoryId, SOLD_BY_RATING) ? asNumber(rating) : 0;

export const withQuantity = ({ kWp }: Amount, quantity: number, rating: number): Amount => ({
  quantity,
  kWp: rating > 0 && quantity > 0 ? Math.ceil((quantity * rating) / 1000) : kWp,
});

export const withKwp = ({ quantity }: Amount, kWp: number, rating: number): Amount => ({
  quantity: rating > 0 && kWp > 0 ? Math.ceil((kWp / rating) * 1000) : quantity,
  kWp,
});
