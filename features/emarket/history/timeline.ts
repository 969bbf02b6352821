import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { Loose } from '#/core/values/Loose';

type Values<Name extends string> = { [Key in Name]?: Loose };
type Stage<Name extends string = never, Lists = unknown> = (Values<Name | 'created' | 'modified'> & Lists) | null;

export type TimelineDocument = Values<'title' | 'documentUrl'>;
export type TimelineDriver = Values<'driver_name' | 'driver_mobile_no'>;
export type TimelinePayment = Values<'amount' | 'payment_status' | 'created_at' | 'documentUrl' | 'remarks'>;
export type TimelinePiLine = Values<
  | 'product_name'
  | 'category_name'
  | 'supplier_name'
  | 'hsn_code'
  | 'gst_rate'
  | 'quantity'
  | 'quantity_detail'
  | 'amount_without_tax'
  | 'amount_with_tax'
>;

export type Documents = ServerList<TimelineDocument>;
export type PaperKind = 'eway' | 'invoice' | 'lr' | 'ftr' | 'warranty' | 'insurance';
export type Flag = `${string}_flag`;

/** How far an order has come. Each stage has a flag that says whether it is shown. */
export type EnquiryTimeline = Values<'status' | 'EID' | 'PI_no' | 'PI_URL'> & {
  [flag: Flag]: unknown;
  status_id?: Id | null;
  enquiry_detail?: Stage<'buyer_name' | 'mobile' | 'email' | 'state' | 'time' | 'remarks' | 'source'>;
  pi_detail?: Stage<never, { pi_detail_list?: ServerList<TimelinePiLine> }>;
  pi_approve_detail?: Stage<'approved_by' | 'approved_date', { pi_revision_details?: Documents }>;
  order_confirm_detail?: Stage<'confirmed_by' | 'confirmed_date', { files?: Documents }>;
  dispatch_detail?: Stage<'booking_amount_receipt_date' | 'dispatch_date' | 'final_payment_date' | 'time_slot'>;
  delivery_contact_detail?: Stage<never, { driver_list?: ServerList<TimelineDriver> }>;
  payment_receive?: Stage<'total_payment', { list?: ServerList<TimelinePayment> }>;
  delivered_details?: Stage<'delivered_by' | 'delivered_date'>;
} & { [Kind in PaperKind | 'files']?: Stage<never, { list?: Documents }> };
