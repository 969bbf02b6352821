import type { ReactNode } from 'react';
import { isSet } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { DetailRows } from '#/ui/page/DetailRow';
import { DocumentTiles, DownloadButton } from './documents';
import type { EnquiryTimeline, Flag, PaperKind } from './timeline';
import { Drivers, Lead, Payments, PiLine, SignedOff, Stamp, Status, Tick } from './timelineLines';

type Draw = (timeline: EnquiryTimeline) => ReactNode;

type TimelineCard = {
  key: string;
  flag: Flag;
  title: string;
  /** Stands in the head, also while the card is closed. */
  beside?: Draw;
  body: Draw;
};

const papers = (key: string, kind: PaperKind): TimelineCard => ({
  key,
  flag: `${kind}_flag`,
  title: key,
  body: ({ [kind]: stage }) => (
    <>
      <DocumentTiles documents={stage?.list} />
      <DetailRows
        even
        rows={[
          ['Created', stage?.created],
          ['Modified', stage?.modified],
        ]}
      />
    </>
  ),
});

/** The stages of an order, in the order in which they are shown. */
export const timelineCards: TimelineCard[] = [
  {
    key: 'Enquiry',
    flag: 'enquiry_detail_flag',
    title: 'Enquiry',
    beside: timeline => <Status of={timeline} />,
    body: ({ enquiry_detail: stage }) => (
      <>
        <Lead at={stage?.created} />
        <DetailRows
          even
          rows={[
            [t('buyerName'), stage?.buyer_name],
            [t('mobile'), stage?.mobile],
            [t('email'), stage?.email],
            [t('state'), stage?.state],
            [t('time'), stage?.time],
            [t('remarks'), stage?.remarks],
            [t('source'), stage?.source],
          ]}
        />
        <Stamp at={stage?.modified} />
      </>
    ),
  },
  {
    key: 'ProformaInvoice',
    flag: 'pi_detail_flag',
    title: 'Proforma Invoice',
    body: ({ pi_detail: stage, PI_URL, PI_no }) => (
      <>
        <Lead title="ProformaInvoice" at={`${t('piNo')}:${asText(PI_no)}`} below={stage?.created}>
          {isSet(PI_URL) && <DownloadButton label="Open proforma invoice" url={PI_URL} />}
        </Lead>
        {listOf(stage?.pi_detail_list).map((line, index) => (
          <PiLine key={index} line={line} />
        ))}
      </>
    ),
  },
  {
    key: 'PIApprove',
    flag: 'pi_approve_detail_flag',
    title: 'PI Approve',
    body: ({ pi_approve_detail: stage, pi_approve_checked_icon_flag }) => (
      <>
        <Lead title="PIApprove" at={stage?.created}>
          <Tick flag={pi_approve_checked_icon_flag} />
        </Lead>
        <SignedOff word="Approved" by={stage?.approved_by} on={stage?.approved_date} />
        <DocumentTiles title="PI Revision" documents={stage?.pi_revision_details} />
        <Stamp at={stage?.modified} />
      </>
    ),
  },
  {
    key: 'OrderConfirm',
    flag: 'order_confirm_detail_flag',
    title: 'Order Confirm',
    body: ({ order_confirm_detail: stage, order_confirm_checked_icon_flag }) => (
      <>
        <Lead title="OrderConfirm" at={stage?.created}>
          <Tick flag={order_confirm_checked_icon_flag} />
        </Lead>
        <SignedOff word="Confirmed" by={stage?.confirmed_by} on={stage?.confirmed_date} />
        <DocumentTiles title="Uploaded Files" documents={stage?.files} />
      </>
    ),
  },
  {
    key: 'Dispatch',
    flag: 'dispatch_detail_flag',
    title: 'Dispatch',
    body: ({ dispatch_detail: stage }) => (
      <>
        <Lead title="Dispatch" at={stage?.created} />
        <DetailRows
          even
          rows={[
            ['Booking Amount Receipt Date', stage?.booking_amount_receipt_date],
            ['Tentative Date of Dispatch', stage?.dispatch_date],
            ['Final Payment Date', stage?.final_payment_date],
            ['Time Slot:', stage?.time_slot],
          ]}
        />
        <Stamp at={stage?.modified} />
      </>
    ),
  },
  {
    key: 'DeliveryContact',
    flag: 'delivery_contact_detail_flag',
    title: 'Delivery Contact',
    body: ({ delivery_contact_detail: stage }) => (
      <>
        <Lead title="DeliveryContact" at={stage?.created} />
        <Drivers drivers={listOf(stage?.driver_list)} />
      </>
    ),
  },
  {
    key: 'PaymentReceive',
    flag: 'payment_receive_detail_flag',
    title: 'Payment Receive',
    body: ({ payment_receive: stage }) => (
      <>
        <Lead title="PaymentReceive" at={stage?.created} />
        <Payments payments={listOf(stage?.list)} total={stage?.total_payment} modified={stage?.modified} />
      </>
    ),
  },
  {
    key: 'Delivered',
    flag: 'delivered_detail_flag',
    title: 'Delivered',
    body: ({ delivered_details: stage, delivered_checked_icon_flag }) => (
      <>
        <Lead title="Delivered" at={stage?.created}>
          <Tick flag={delivered_checked_icon_flag} />
        </Lead>
        <SignedOff word="Delivered" by={stage?.delivered_by} on={stage?.delivered_date} />
        <Stamp at={stage?.modified} />
      </>
    ),
  },
  {
    key: 'filesSection',
    flag: 'files_flag',
    title: 'filesSection',
    body: ({ files }) => <DocumentTiles documents={files?.list} />,
  },
  papers('ewayFlag', 'eway'),
  papers('Invoice', 'invoice'),
  papers('LR', 'lr'),
  papers('FTR', 'ftr'),
  papers('Warranty', 'warranty'),
  papers('Insurance', 'insurance'),
];
