import { listOf, type ServerList } from '#/core/api/listOf';
import { formatAmount } from '#/core/values/amounts';
import { asNumber, asText, finished, numberIn } from '#/core/values/conversions';
import { type Choice, choiceOf, sameId } from '#/ui/choices/choices';
import { FLAT_DISCOUNT, type Figure, NON_RESIDENTIAL, TAX_ON_TOP } from '../commercial/costing';
import { discountOn, withoutTax, withTax } from '../commercial/totals';
import type { CommercialCategory, ItemCodeDetail } from './catalogue';
import type { EditorParams } from './editorParams';

const PRICED_BY_RATING = '10001';
const RATED = [PRICED_BY_RATING, '10002'];
const PRICED_AS_ONE = '10013';
const TAX_INCLUDED = '2';

export const hasRating = ({ categoryId }: LineValues) => RATED.includes(categoryId);

/** What an item code fills in, before there is one. */
export const noItem = {
  itemCode: '',
  makeId: '',
  name: '',
  description: '',
  quantity: '',
  rating: '',
  unitId: '',
  unit: '',
  price: '',
  hsnCode: '',
};

/** The form as it opens: the saved line, or nothing when it is new or its category has left the catalogue. */
export function lineValues(params: EditorParams, categories: CommercialCategory[]) {
  const line = (choiceOf(categories, params.equipment?.category_id) && params.equipment) || {};
  // An item's types have no field, and go back as they were saved.
  // Those of an additional item are what its fields show.
  const typeOf = (types: ServerList<Choice>, saved: unknown, usual: string) =>
    params.additionalData && !choiceOf(listOf(types), asText(saved)) ? usual : asText(saved);
  return {
    categoryId: asText(line.category_id),
    itemCode: asText(line.item_code),
    makeId: '',
    name: asText(line.eqp_name),
    description: asText(line.description),
    quantity: asText(line.units),
    rating: asText(line.wp),
    unitId: asText(line.unit_measurement),
    unit: asText(choiceOf(listOf(params.unitOfMeasurementDropDown), line.unit_measurement)?.text),
    price: asText(line.price),
    hsnCode: asText(line.hsncode),
    tax: asText(line.tax),
    taxType: typeOf(params.taxType, line.tax_type, TAX_ON_TOP),
    discount: asText(line.discount),
    discountType: typeOf(params.discountType, line.discount_type, FLAT_DISCOUNT),
  };
}

export type LineValues = ReturnType<typeof lineValues>;

/** How many pieces of a rating in watts make up a capacity in kW. */
export function quantityFor(capacity: Figure | undefined, rating: Figure | undefined) {
  const watts = asNumber(rating);
  return watts === 0 ? '0.0' : String(Math.round((asNumber(capacity) * 1000) / watts));
}

export const itemValues = (itemCode: string, item: ItemCodeDetail, capacity?: Figure): typeof noItem => ({
  itemCode,
  makeId: asText(item.makeid),
  name: asText(item.make_name) || asText(item.item_name),
  description: asText(item.item_description),
  quantity: quantityFor(capacity, item.rating),
  rating: asText(item.rating),
  unitId: asText(item.unit_of_measure),
  unit: asText(item.unit_of_measure_name),
  price: asText(item.rate),
  hsnCode: asText(item.hsncode),
});

const rupees = (amount: number) => `₹${formatAmount(amount)}`;

/** What an additional item will come to. It is only shown: the server works out its own. */
export function pricePreview(line: LineValues) {
  if (line.taxType !== TAX_ON_TOP && line.taxType !== TAX_INCLUDED) return;
  const quantity = line.categoryId === PRICED_AS_ONE ? 1 : asNumber(line.quantity);
  const rating = line.categoryId === PRICED_BY_RATING ? (numberIn(line.rating) ?? 1) : 1;
  const rate = asNumber(line.tax);
  const gross = asNumber(line.price) * quantity * rating;
  const net = line.taxType === TAX_ON_TOP ? gross : withoutTax(gross, rate);
  const { basic, tax, total } = withTax(net - discountOn(net, line.discount, line.discountType), rate);
  return { basic: rupees(basic), tax: rupees(tax), total: rupees(total) };
}

const breakupOf = (line: LineValues, eqp_name: string) =>
  JSON.stringify({
    eqp_name,
    price: finished(line.price),
    units: finished(line.quantity),
    wp: finished(line.rating),
    tax: finished(line.tax),
    discount: finished(line.discount),
    description: line.description,
    tax_type: line.taxType,
    hsncode: line.hsnCode,
    discount_type: line.discountType,
    unit_measurement: line.unitId,
    item_code: line.itemCode,
  });

/** The two requests of a save: whether the line changes the project's capacity, and the line itself. */
export function toRequests({ PROJECT_ID, epcType, additionalData, equipment }: EditorParams, line: LineValues) {
  const project_id = String(PROJECT_ID);
  const category_id = line.categoryId;
  const epc_type = asText(epcType);
  const is_lumpsum = sameId(epcType, NON_RESIDENTIAL) && !additionalData ? '1' : '0';
  const additional_data = String(additionalData);
  const breakup_id = asText(equipment?.breakup_id);
  const make = line.makeId && line.makeId !== '0' ? line.makeId : line.name;
  return {
    question: {
      project_id,
      category_id,
      data_breakup: breakupOf(line, line.name),
      epc_type,
      is_lumpsum,
      additional_data,
      breakup_id,
    },
    save: {
      is_lumpsum,
      category_id,
      project_id,
      epc_type,
      additional_data,
      item_code: line.itemCode,
      breakup_id,
      data_breakup: breakupOf(line, make),
    },
  };
}
