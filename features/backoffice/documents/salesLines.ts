import { isOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { rounded } from '#/core/values/amounts';
import { asNumber, asText } from '#/core/values/conversions';
import { sameId } from '#/ui/choices/choices';
import type { Facts } from '../replies';

// Amounts are held unrounded. The only rounded figure that a line stores is the per-Wp rate of a chosen offer.

export type WarehouseOffer = Facts<
  | 'vendor_product_mapping_id'
  | 'vendor_id'
  | 'vendor_name'
  | 'city_name'
  | 'state_name'
  | 'category_id'
  | 'ratingwp'
  | 'is_checked_lable'
> & { MarketplaceVendorProductMappingDetail?: Facts<'selling_price' | 'is_available' | 'available_from'> | null };

/** A line as the server sends it. `selling_price` is the rate: of one Wp, or of one unit. */
export type ServedLine = Facts<
  'product_id' | 'product_name' | 'category_id' | 'category_name' | 'hsn_code' | 'gst_rate'
> &
  Facts<'quantity' | 'quantity_detail' | 'ratingwp'> &
  Facts<'quoted_price' | 'selling_price' | 'sellingprice' | 'buying_price' | 'original_sell_price'> &
  Facts<'quotation_invoice_product_detail_id' | 'proforma_invoice_detail_id' | 'proforma_invoice_product_detail_id'> & {
    vendor_mapping_data?: ServerList<WarehouseOffer>;
  };

export type SalesTotals = { amountExclusiveTax: number; sgst: number; cgst: number; amountInclusiveTax: number };

export type SalesLine = ServedLine &
  SalesTotals & { /** The price of one unit. */ finalRate: number; vendor_id?: string; vendor_name?: string };

/** Only the number 1 marks the category that is priced per Wp. */
export const isPerWp = ({ category_id }: Facts<'category_id'>) => isOne(category_id);

export const isChosen = (offer: WarehouseOffer) => isOne(offer.is_checked_lable);

const wattsPerUnit = (line: ServedLine) => (isPerWp(line) ? asNumber(line.ratingwp) : 1);

function taxed(amountExclusiveTax: number, { gst_rate }: ServedLine): SalesTotals {
  const half = ((asNumber(gst_rate) / 100) * amountExclusiveTax) / 2;
  return { amountExclusiveTax, sgst: half, cgst: half, amountInclusiveTax: amountExclusiveTax + half + half };
}

/** The line at a price for one unit, from the warehouse of its chosen offer or else of its first. */
function priced(line: ServedLine, finalRate: number): SalesLine {
  const offers = listOf(line.vendor_mapping_data);
  const offer = offers.find(isChosen) ?? offers[0];
  return {
    ...line,
    finalRate,
    ...taxed(finalRate * asNumber(line.quantity), line),
    vendor_id: offer && asText(offer.vendor_id),
    vendor_name: offer && asText(offer.vendor_name),
  };
}

export const computeLineAmounts = (line: ServedLine) => priced(line, asNumber(line.selling_price) * wattsPerUnit(line));

/** The line with the quantity and the rate of the line editor, worked out as at a load: it reopens to the paisa. */
export const editedLine = (line: SalesLine, quantity: string, selling_price: string) =>
  computeLineAmounts({ ...line, quantity, selling_price });

export function sumLineTotals(lines: SalesLine[]): SalesTotals {
  const sum = (amount: keyof SalesTotals) => lines.reduce((total, line) => total + line[amount], 0);
  return {
    amountExclusiveTax: sum('amountExclusiveTax'),
    sgst: sum('sgst'),
    cgst: sum('cgst'),
    amountInclusiveTax: sum('amountInclusiveTax'),
  };
}

/** A warehouse's least price for one unit. */
export const priceOf = (offer: WarehouseOffer) => asNumber(offer.MarketplaceVendorProductMappingDetail?.selling_price);

/** That price for one Wp, rounded. An offer without a rating takes its line's. */
export const perWpRateOf = (offer: WarehouseOffer, line: ServedLine) =>
  rounded(priceOf(offer) / (asNumber(offer.ratingwp) || asNumber(line.ratingwp) || 1));

/** Reprices every line that lists the offer. Only a quotation lets `sellingprice` follow the new rate. */
export function chooseOffer(lines: SalesLine[], chosen: WarehouseOffer, { setsSellingprice = false } = {}) {
  return lines.map(line => {
    const offers = listOf(line.vendor_mapping_data);
    const offer =
      offers.find(one => one === chosen) ??
      offers.find(one => sameId(one.vendor_product_mapping_id, chosen.vendor_product_mapping_id));
    if (!offer) return line;
    const rate = isPerWp(offer) ? perWpRateOf(chosen, line) : priceOf(chosen);
    const repriced = {
      ...line,
      selling_price: rate,
      ...(setsSellingprice && { sellingprice: rate }),
      vendor_mapping_data: offers.map(one => ({ ...one, is_checked_lable: one === offer ? 1 : 0 })),
    };
    return priced(repriced, isPerWp(offer) ? rate * asNumber(line.ratingwp) : rate);
  });
}

/**
 * The rows of a line's or a document's amounts. GST is split within the seller's state, and is one tax between states.
 */
export function amountRows(amounts: SalesTotals, isSameState: unknown) {
  const rows: [label: string, amount: number][] = [['Amount (excl. tax ₹)', amounts.amountExclusiveTax]];
  if (isOne(isSameState)) rows.push(['SGST (₹)', amounts.sgst], ['CGST (₹)', amounts.cgst]);
  if (isSameState === 0) rows.push(['IGST (₹)', 2 * amounts.sgst]);
  rows.push(['Amount (incl. tax ₹)', amounts.amountInclusiveTax]);
  return rows.map(([label, amount]) => ({ label, amount: amount.toFixed(2) }));
}
