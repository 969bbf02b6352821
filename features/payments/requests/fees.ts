import { saysOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { asNumber, asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { twoDecimals } from '../money';

type Figure = string | number | null;

/** A mode of payment, or a bank of net banking. `per` 0 makes its fee a flat amount, anything else a percentage. */
export type Way = { id: Id; label?: string; conv_fee?: Figure; per?: Figure };

export type PaymentSettings = {
  result?: ServerList<Way & { childs?: ServerList<Way> }>;
  /** The transaction charges by amount; the first that fits counts. */
  commission?: ServerList<{ min?: Figure; max?: Figure; value?: Figure }>;
  /** 1 lets the customer choose the mode, and turns its fee on. */
  displayDrop?: unknown;
  payumoney_gst?: Figure;
};

/** The one mode that has banks to choose from. */
export const NET_BANKING = 'NB';

function feeOf(way: Way | undefined, amount: number) {
  const fee = asNumber(way?.conv_fee);
  return asText(way?.per) === '0' ? fee : (amount * fee) / 100;
}

/** What comes on top of an amount. Each figure is rounded by itself, so they may add up to a paisa beside the total. */
export function feesOf(settings: PaymentSettings, way: Way | undefined, typed: string) {
  const amount = asNumber(typed);
  const fee = saysOne(settings.displayDrop) ? feeOf(way, amount) : 0;
  const slab = listOf(settings.commission).find(({ min, max }) => asNumber(min) <= amount && amount <= asNumber(max));
  const charge = asNumber(slab?.value);
  const gst = ((fee + charge) * asNumber(settings.payumoney_gst)) / 100;
  return {
    fee: twoDecimals(fee),
    charge: twoDecimals(charge),
    gst: twoDecimals(gst),
    total: twoDecimals(amount + fee + charge + gst),
  };
}
