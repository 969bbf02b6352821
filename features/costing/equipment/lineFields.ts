/*
 * Chooses the rows of the line form by the kind of item. Both kinds begin with the same three, and
 * an additional item also shows its price, tax and discount. A value without a row stays in the
 * form and is still sent with the save.
 */
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { handleNumericInput } from '#/core/values/inputFilters';
import type { FieldRow } from '#/ui/form/Fields';
import type { EditorParams } from './editorParams';
import { hasRating, type LineValues } from './line';

type Rows = FieldRow<LineValues>[];

/**
 * Spread into the rows that take a number, so that they share one filter. "as const" keeps the
 * input a literal type and not just a string.
 */
const amount = { input: 'number', filter: handleNumericInput } as const;

const common: Rows = [
  { name: 'name', label: t('equipmentName'), input: 'fixed' },
  { name: 'description', label: 'Description', input: 'notes' },
  { name: 'quantity', label: 'Quantity', ...amount },
];

/**
 * The rating can be typed over here, while an additional item shows it fixed. Either way hasRating
 * hides it for categories without one.
 */
const ofItem: Rows = [
  ...common,
  { name: 'rating', label: 'Rating', ...amount, when: hasRating },
  { name: 'unit', label: 'Unit of Measurement', input: 'fixed' },
];

/**
 * Built for each call, because the choices and the greying depend on the params. Excluding and Rs.
 * must match the types that lineValues starts with, or the form would show one type and send
 * another.
 */
const ofAdditionalItem = ({ taxType, discountType, equipment }: EditorParams): Rows => [
  ...common,
  { name: 'rating', label: 'Rating', input: 'fixed', greyed: !equipment, when: hasRating },
  { name: 'price', label: t('unitPriceInRupee'), ...amount },
  { name: 'unit', label: 'Unit of Measurement', input: 'fixed', greyed: !equipment },
  { name: 'hsnCode', label: 'HSN Code', input: 'fixed', greyed: !equipment },
  { name: 'tax', label: t('taxPercent'), ...amount },
  {
    name: 'taxType',
    label: 'Tax Type',
    title: 'Tax Type',
    input: 'choice',
    choices: listOf(taxType),
    shown: 'Excluding',
  },
  { name: 'discount', label: 'Discount', ...amount },
  {
    name: 'discountType',
    label: 'Discount Type',
    title: 'Discount Type',
    input: 'choice',
    choices: listOf(discountType),
    shown: 'Rs.',
  },
];

/** The fields of a line below its category and its item code. */
export const lineFields = (params: EditorParams) => (params.additionalData ? ofAdditionalItem(params) : ofItem);
