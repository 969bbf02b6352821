import { isOn, saysOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import type { Permissions } from '#/core/store/records';
import { asNumber, asText, finished, textsOf } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { plainAmount } from '#/core/values/inputFilters';
import type { DocumentTitles, ProjectDocumentSet } from '#/domain/documents/applicationDocuments';
import type { Amount } from '#/domain/payments/milestones';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import type { Rules } from '#/ui/form/useForm';
import { isNumber, twoDecimals } from '../money';

export type WorkOrderDetails = {
  proj_id?: Id;
  project_name?: string;
  capacity?: number | string;
  finacial_year_array?: ServerList<Choice>;
  finacial_year?: string;
  payment_method_array?: ServerList<Choice>;
  payment_method?: Id;
  total_milestone_amount?: Amount;
  netpayable_amount?: Amount;
  old_netpayable_amount?: Amount;
  advanced_amount?: Amount;
  wo_number?: string;
  wo_number_readonly?: unknown;
  wo_date?: string;
  applicant_name?: string;
  submbited_date?: string;
  warranty_time?: number | string;
  reference_no?: string;
  other_payment?: string;
  /** -1 never confirmed, 0 cancelled, 1 confirmed. */
  order_confirmed?: number | string;
  is_show_conformed_button?: unknown;
  is_first_time_workorder?: unknown;
  display_cancelbutton?: number | string;
  ModulePermission?: Permissions;
  upload_image?: ProjectDocumentSet & { payment_receipt?: string };
};

/** The payment method that is named in a field of its own. */
export const OTHER_METHOD = '3';

/** A stored method stays, listed or not. Without one the list's first is proposed. */
function methodOf({ payment_method: stored, payment_method_array }: WorkOrderDetails) {
  const methods = listOf(payment_method_array);
  return asText(isOn(stored) || choiceOf(methods, stored) ? stored : methods[0]?.id);
}

const asLoaded = [
  'wo_number',
  'wo_date',
  'applicant_name',
  'total_milestone_amount',
  'submbited_date',
  'advanced_amount',
  'netpayable_amount',
  'old_netpayable_amount',
  'finacial_year',
  'reference_no',
  'other_payment',
] as const;

export const orderValues = (order: WorkOrderDetails) => ({
  ...textsOf(asLoaded, order),
  payment_method: methodOf(order),
  warranty_time: isOn(order.warranty_time) ? asText(order.warranty_time) : '',
});

export type OrderValues = ReturnType<typeof orderValues>;

export const orderRules: Rules<OrderValues> = {
  advanced_amount: text => text !== '' && !isNumber(plainAmount(text)) && 'Enter a valid amount',
};

/** What changes when an advance is typed. */
export const withAdvance = ({ total_milestone_amount }: OrderValues, advanced_amount: string) => ({
  advanced_amount,
  netpayable_amount: twoDecimals(asNumber(total_milestone_amount) - asNumber(plainAmount(advanced_amount))),
});

export const hasAdvance = ({ advanced_amount }: OrderValues) => advanced_amount !== '' && advanced_amount !== '0';

export type Confirmation = { title: string; cancel?: string; confirm: string; difference: string };

/** What the user is asked about the order as it stands in the form, if anything. */
export function confirmationOf(order: WorkOrderDetails, values: OrderValues): Confirmation | undefined {
  const difference = twoDecimals(asNumber(values.netpayable_amount) - asNumber(values.old_netpayable_amount));
  const confirmed = saysOne(order.order_confirmed);
  const cancelled = asText(order.order_confirmed) === '0';
  const askedAgain = cancelled && isOn(order.is_show_conformed_button) && !isOn(order.is_first_time_workorder);
  if ((confirmed || cancelled) && difference === '0.00' && !askedAgain) return;
  const cancel = cancelled ? 'Cancelled' : t('cancel');
  return {
    title: confirmed ? 'Are you sure want to revise Order Confirmed ?' : 'Order Confirmed',
    cancel: asText(order.display_cancelbutton) === '0' ? undefined : cancel,
    confirm: confirmed ? 'Re Confirm' : 'Confirm',
    difference,
  };
}

/** What a save says of the order: "0" with "Cancel", "1" with "Confirm", nothing with "Submit". */
export type Decision = '' | '0' | '1';

export const toFields = (proj_id: string, order: WorkOrderDetails, values: OrderValues, decision: Decision) => ({
  proj_id,
  wo_number: values.wo_number,
  wo_date: values.wo_date,
  Capacity: asText(order.capacity),
  applicant_name: values.applicant_name,
  total_milestone_amount: values.total_milestone_amount,
  submbited_date: values.submbited_date,
  advanced_amount: finished(plainAmount(values.advanced_amount)),
  netpayable_amount: values.netpayable_amount,
  finacial_year: values.finacial_year,
  payment_method: values.payment_method,
  reference_no: values.reference_no,
  other_payment: values.other_payment,
  warranty_time: values.warranty_time,
  order_confirmed: decision,
});

/** The names of the other documents as they are sent: an empty slot has none. */
export const titlesToSend = (titles: DocumentTitles, holdsFile: (slot: `others${1 | 2 | 3}`) => boolean) => ({
  doc_title1: holdsFile('others1') ? titles.doc_title1 : '',
  doc_title2: holdsFile('others2') ? titles.doc_title2 : '',
  doc_title3: holdsFile('others3') ? titles.doc_title3 : '',
});
