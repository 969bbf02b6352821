import { listOf, type ServerList } from '#/core/api/listOf';
import { groupDigits, rounded } from '#/core/values/amounts';
import { asNumber, asText, finished, textsOf } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { digitsAndPoints, type Filter } from '#/core/values/inputFilters';
import type { Choice } from '#/ui/choices/choices';

export type ProposalMake = { id: Id; text?: string };
export type MakeType = 'module' | 'inverter';

/** The proposal of a lead as the server keeps it. */
export type LeadProposal = {
  information?: Record<string, unknown> | null;
  discount_type?: ServerList<Choice>;
  additional_items?: ServerList<{ name?: unknown; description?: unknown; rate?: unknown; discount?: unknown }>;
} & Partial<Record<`${'' | 'selected_'}${MakeType}_make`, ServerList<ProposalMake>>>;

/** A further priced line. Its amounts stay texts, so that a point survives while it is typed. */
export type ProposalExtraItem = { key: number; name: string; rate: string; discount: string };

const RUPEES = '1';
const PERCENT = '2';

const warranties = ['module_output_warranty', 'manufacturing_defects_warranty', 'inverter_warranty'] as const;

/** In the order in which they are saved. */
const texts = [...warranties, 'performance_description', 'payment_terms', 'important_notes', 'pv_ac_capacity'] as const;

export const proposalValues = (stored: LeadProposal) => ({
  ...textsOf(texts, stored.information),
  discount: asText(stored.information?.grand_discount),
  discountType: RUPEES,
  items: listOf(stored.additional_items).map(({ name, description, rate, discount }, key): ProposalExtraItem => ({
    key,
    name: asText(name) || asText(description),
    rate: String(asNumber(rate)),
    discount: String(asNumber(discount)),
  })),
  module: listOf(stored.selected_module_make),
  inverter: listOf(stored.selected_inverter_make),
  sendEmail: false,
});

export type ProposalValues = ReturnType<typeof proposalValues>;

/** The three figures. A percentage counts in whole paise, as it is saved. */
export function finalNetPayableCalculation(
  costAfterSubsidy: unknown,
  { items, discount: typed, discountType }: Pick<ProposalValues, 'items' | 'discount' | 'discountType'>,
) {
  const extras = items.reduce((sum, item) => sum + (asNumber(item.rate) - asNumber(item.discount)), 0);
  const total = asNumber(costAfterSubsidy) + extras;
  const discount =
    { [RUPEES]: asNumber(typed), [PERCENT]: rounded((asNumber(typed) / 100) * total) }[discountType] ?? 0;
  return { total, discount, netPayable: total - discount };
}

/** Such as "Rs. 1,50,000/-" and "Rs. 10,500.5/-". */
export const formatNumberAsCurrency = (amount: number) => `Rs. ${groupDigits(String(rounded(amount)))}/-`;

/** The request of a save. A load names no discount type, so a percentage is saved as its amount in rupees. */
export function toFields(lead_id: string, values: ProposalValues, discountAmount: number) {
  const inPercent = values.discountType === PERCENT;
  const idsOf = (makes: ProposalMake[]) => makes.map(({ id }) => id).join(',');
  const items = values.items.map(({ name, rate, discount }) => ({
    description: name,
    rate: asNumber(rate),
    discount: asNumber(discount),
  }));
  return {
    lead_id,
    grand_discount_type: inPercent ? RUPEES : values.discountType,
    grand_discount: inPercent ? discountAmount.toFixed(2) : String(asNumber(values.discount)),
    ...textsOf(texts, values),
    ...Object.fromEntries([...warranties, 'pv_ac_capacity' as const].map(name => [name, finished(values[name])])),
    additional_items: JSON.stringify(items),
    module_make: idsOf(values.module),
    inverter_make: idsOf(values.inverter),
    send_email: values.sendEmail ? '1' : '0',
  };
}

/** The digits of a text with its first point, each side cut to a length. */
function cleaned(text: string, decimals = Infinity, digits = Infinity) {
  const [whole = '', ...rest] = digitsAndPoints(text).split('.');
  return whole.slice(0, digits) + (rest.length ? `.${rest.join('').slice(0, decimals)}` : '');
}

export const decimalIn: Filter = text => cleaned(text, 2);

/** An item's amount always shows a number: 0 when it is emptied, and no 0 before other digits. */
export const itemAmountIn: Filter = text => `0${cleaned(text)}`.replace(/^0+(?=\d)/, '');

const discountFilters: Record<string, Filter | undefined> = {
  [RUPEES]: text => cleaned(text, 2, 10),
  [PERCENT]: text => (asNumber(cleaned(text)) > 100 ? undefined : cleaned(text, 2)),
};

export const discountIn = (type: string): Filter => discountFilters[type] ?? (text => cleaned(text));
