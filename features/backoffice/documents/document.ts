import type { Operation } from '#/core/api/endpoints';
import type { ServerList } from '#/core/api/listOf';
import type { Fields } from '#/core/api/signing';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { asText, textsOf } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import type { FieldRow } from '#/ui/form/Fields';
import { placeOf } from '../lookups/address';
import type { Lookups } from '../lookups/useAddressBlock';
import type { Facts, Lists } from '../replies';
import type { SalesLine, ServedLine } from './salesLines';

// The fields of either header that go back to the server, edited or as they came. The spelling is the server's.
const detailNames = [
  'quot_id',
  'quot_pi_status',
  'pi_status',
  'gst_state_code',
  'buyer_id',
  'mobile',
  'email',
  'invoice_no',
  'bank_master_id',
  'payment_term_id',
  'payment_text',
  'terms_of_delivery',
  'terms_condition',
  'reference_no',
  'refrence_data',
  'other_reference',
  'buyer_order_no',
  'buyers_date',
  'delivery_notes',
  'delivery_note_date',
  'destination',
  'dispatch_doc_no',
  'dispatch_through_id',
  'quotation_remarks',
  'pi_remarks',
  'pi_remark',
] as const;

export type Side = 'bill' | 'ship';

/** The header of a quotation or of a proforma invoice. */
export type DocumentHeader = Facts<(typeof detailNames)[number]> &
  Facts<
    | 'enquiry_id'
    | 'enquiry_remark'
    | 'is_same_state'
    | 'buyer_name'
    | 'bank_name'
    | 'payment_term_data'
    | 'dispacthThrough'
  > &
  Facts<`${Side}_to_${'address' | 'gst' | 'pincode' | 'state_id' | 'states_name' | 'city_id' | 'city_name'}`> & {
    product_data?: ServerList<ServedLine>;
  };

export const detailsOf = (header: DocumentHeader) => textsOf(detailNames, header);
export type Details = ReturnType<typeof detailsOf>;

export const addressOf = (header: DocumentHeader, side: Side) => ({
  address: asText(header[`${side}_to_address`]),
  gst: asText(header[`${side}_to_gst`]),
  ...placeOf({
    state_id: header[`${side}_to_state_id`],
    state_name: header[`${side}_to_states_name`],
    city_id: header[`${side}_to_city_id`],
    city_name: header[`${side}_to_city_name`],
  }),
  pincode: asText(header[`${side}_to_pincode`]),
});
export type Address = ReturnType<typeof addressOf>;

export const isSameAddress = (one: Address, other: Address) =>
  (Object.keys(one) as (keyof Address)[]).every(name => one[name] === other[name]);

export const addressFields = (side: Side, { address, gst, stateId, cityId, pincode }: Address) => ({
  [`${side}_to_address`]: address,
  [`${side}_to_gst_number`]: gst,
  [`${side}_state`]: stateId,
  [`${side}_city`]: cityId,
  [`${side}_pincode`]: pincode,
});

/** A document as it stands on the screen. */
export type Draft = { enquiryId: string; details: Details; bill: Address; ship: Address; lines: SalesLine[] };

export type DocumentLists = ServerRecord<
  Lists<'client_list' | 'state_list' | 'payment_mode' | 'bank_list' | 'dispatch_through'>
>;

/** A field of a document. One that is `alwaysOpen` doesn't wait for the pencil. */
export type DocumentRow = FieldRow<Details> & { alwaysOpen?: boolean };

export type DocumentSection = { title: string; rows: DocumentRow[] };

/** All in which the quotation, the proforma invoice and the revised invoice differ. */
export type DocumentKind = {
  load: { operation: Operation; okWhen: 'ok' | 'data' };
  topLine: (header: DocumentHeader, enquiryId: string) => string[];
  /** A locked document has a pencil in its header that opens it. */
  startsLocked: (header: DocumentHeader) => boolean;
  lines: {
    editor: 'EditManageQuotation' | 'EditManagePerformaInvoice';
    setsSellingprice: boolean;
    written: (amount: Loose) => string;
    taxRate: { label: string; unit: string };
    wordsLabel: string;
  };
  lookups: Record<Side, Lookups>;
  /** For a document with the box that copies the buyer's address: whether it starts ticked. */
  startsCopied?: (header: DocumentHeader) => boolean;
  /** The sections above and below the two addresses. */
  sections: (header: DocumentHeader, lists: DocumentLists) => { above: DocumentSection[]; below: DocumentSection[] };
  remarks: { title: string; name: keyof Details; alwaysOpen: boolean };
  save: Operation;
  buttons: { title: string; toFields: (draft: Draft) => Fields }[];
};
