import { isOne } from '#/core/api/flags';
import type { ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import type { Facts } from '../replies';

type Created = Facts<'created_by' | 'created'>;
type Modified = Facts<'modified_by' | 'modified'>;

export type EnquiryDetail = Created &
  Modified &
  Facts<'contact_person' | 'email' | 'state_name' | 'city_name' | 'time' | 'remarks' | 'source'> & {
    products?: ServerList<Facts<'product_name' | 'quantity' | 'quoted_price'>>;
  };

export type HistoryDocumentLine = Created &
  Facts<'product_name' | 'hsn_code' | 'gst_rate' | 'quantity' | 'quantity_detail' | 'approved_by' | 'approved_date'> &
  Facts<'selling_price' | 'amount_without_tax' | 'amount_with_tax'>;

type OrderLogEntry = Created &
  Modified &
  Facts<'designation' | 'confirmed_by' | 'confirmed_date' | 'status' | 'reject_reason'>;

export type EnquiryHistoryRecord = {
  enquiry_detail?: EnquiryDetail | null;
  pi_details?: ServerList<HistoryDocumentLine>;
  quotation_details?: ServerList<HistoryDocumentLine>;
  order_log?: ServerList<OrderLogEntry>;
} & Facts<'is_pi_show' | 'is_quotation_show' | 'is_order_confirm_detail' | 'is_reject_show' | 'is_order_confirm_show'>;

export type Fact = [label: string, value: Loose, highlighted?: boolean];

/** Who did something and when, as the headings and footnotes put it. */
export const byLine = (first: Loose, second: Loose) => `${asText(first)} by ${asText(second)}`;

export const enquiryFacts = (enquiry: EnquiryDetail): Fact[] => [
  ['Contact Person', enquiry.contact_person],
  ['Email', enquiry.email],
  ['State', enquiry.state_name],
  ['City', enquiry.city_name],
  ['Time', enquiry.time],
  ['Remarks', enquiry.remarks],
  ['Source', enquiry.source],
];

export const lineFacts = (line: HistoryDocumentLine): Fact[] => [
  ['Product-Category-Supplier', line.product_name],
  ['HSN Code', line.hsn_code],
  ['GST No Rate', line.gst_rate],
  ['Quantity (Nos.)', line.quantity],
  ['Per', line.quantity_detail],
  ['Sell Price (₹)', line.selling_price, true],
  ['Amount (Without Tax ₹)', line.amount_without_tax, true],
  ['Amount (With Tax ₹)', line.amount_with_tax, true],
];

export const logFacts = (entry: OrderLogEntry): Fact[] => [
  ['Designation', entry.designation],
  ['Confirmed by', entry.confirmed_by],
  ['Confirmed Date', entry.confirmed_date],
  ['Status', isOne(entry.status) ? 'Confirmed' : 'Pending'],
  ['Reject Reason', entry.reject_reason],
  ['Created by', entry.created_by],
  ['Created', entry.created],
];
