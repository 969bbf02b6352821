import { formatAmount } from '#/core/values/amounts';
import { formatDay } from '#/core/values/dates';
import { dayAndClockTime } from '../../data/days';
import { sampleFile } from '../../data/files';
import { states } from '../../data/places';
import { shopProducts } from '../../data/trade/shop';
import { type OrderLine, orderStatuses, type ShopOrder } from '../../data/trade/shopOrders';
import type { Account } from '../../engine/accounts';
import { byId } from '../../engine/table';

const CANCELLED = 10;
const DAY = 86_400_000;

const hasReached = ({ statusId }: ShopOrder, status: number) => statusId !== CANCELLED && statusId >= status;

export const statusOf = ({ statusId }: ShopOrder) => ({
  status: byId(orderStatuses, statusId)!.name,
  status_id: statusId,
});

export const invoiceOf = (order: ShopOrder) =>
  hasReached(order, 2)
    ? { PI_no: `PI-${order.id}`, PI_URL: sampleFile('pdf', `PI-${order.id}.pdf`) }
    : { PI_no: '', PI_URL: '' };

function priced({ productId, quantity }: OrderLine) {
  const { name, category, make, rate } = byId(shopProducts, productId)!;
  const net = rate * Number(quantity);
  const gross = net * (1 + category.tax / 100);
  const line = {
    product_name: name,
    category_name: category.name,
    supplier_name: `${make?.name ?? 'Sunvale'} Distributors`,
    hsn_code: category.hsn,
    gst_rate: `${category.tax}%`,
    quantity,
    amount_without_tax: formatAmount(net),
    amount_with_tax: formatAmount(gross),
  };
  return { line, gross };
}

/** Every stage that an order has reached, with its flag; the others have only a flag of 0. */
export function timelineOf(order: ShopOrder, { record: buyer }: Account) {
  const { id, created, entered, lines } = order;
  const after = (days: number) => new Date(created.getTime() + days * DAY);
  const day = (days: number) => formatDay(after(days));
  const stamps = (days: number) => ({
    created: dayAndClockTime(after(days)),
    modified: dayAndClockTime(after(days * 1.01)),
  });
  const paper = (title: string) => ({ title, documentUrl: sampleFile('pdf', `${title} ${id}.pdf`) });
  const papers = (days: number, ...titles: string[]) => ({ ...stamps(days), list: titles.map(paper) });
  const stage = (status: number, flag: string, name: string, record: object) =>
    hasReached(order, status) ? { [`${flag}_flag`]: 1, [name]: record } : { [`${flag}_flag`]: 0 };

  const total = lines.reduce((sum, line) => sum + priced(line).gross, 0);
  const payment = (share: number, days: number, remarks: string) => ({
    amount: formatAmount(total * share),
    payment_status: 'Received',
    created_at: day(days),
    documentUrl: paper('Receipt').documentUrl,
    remarks,
  });
  const isPaid = hasReached(order, 8);

  return {
    ...statusOf(order),
    ...invoiceOf(order),
    EID: id,
    enquiry_detail_flag: 1,
    enquiry_detail: {
      ...stamps(0),
      buyer_name: buyer.name,
      mobile: entered.mobile ?? buyer.mobile,
      email: entered.email ?? buyer.email,
      state: byId(states, entered.state)?.name ?? null,
      time: entered.time,
      remarks: entered.remarks || null,
      source: 'Mobile App',
    },
    ...stage(2, 'pi_detail', 'pi_detail', {
      created: stamps(1).created,
      pi_detail_list: lines.map(line => ({ ...priced(line).line, quantity_detail: line.unit })),
    }),
    pi_approve_checked_icon_flag: hasReached(order, 3),
    ...stage(3, 'pi_approve_detail', 'pi_approve_detail', {
      ...stamps(3),
      approved_by: buyer.name,
      approved_date: day(3),
      pi_revision_details: [paper('Revision 1'), paper('Revision 2')],
    }),
    order_confirm_checked_icon_flag: hasReached(order, 4),
    ...stage(4, 'order_confirm_detail', 'order_confirm_detail', {
      created: stamps(5).created,
      confirmed_by: 'Sales Desk',
      confirmed_date: day(5),
      files: [paper('Purchase Order')],
    }),
    ...stage(5, 'dispatch_detail', 'dispatch_detail', {
      ...stamps(8),
      booking_amount_receipt_date: day(6),
      dispatch_date: day(18),
      final_payment_date: day(24),
      time_slot: '10:00 AM - 12:00 PM',
    }),
    ...stage(6, 'delivery_contact_detail', 'delivery_contact_detail', {
      created: stamps(18).created,
      driver_list: [
        { driver_name: 'Bhavesh Rabari', driver_mobile_no: '9000000071' },
        { driver_name: 'Imran Chauhan', driver_mobile_no: 9000000072 },
      ],
    }),
    ...stage(4, 'payment_receive_detail', 'payment_receive', {
      ...stamps(6),
      list: [payment(0.25, 6, 'Booking amount'), ...(isPaid ? [payment(0.75, 24, 'Balance')] : [])],
      total_payment: formatAmount(isPaid ? total : total * 0.25),
    }),
    delivered_checked_icon_flag: hasReached(order, 9),
    ...stage(9, 'delivered_detail', 'delivered_details', {
      ...stamps(26),
      delivered_by: 'Bhavesh Rabari',
      delivered_date: day(26),
    }),
    ...stage(4, 'files', 'files', { list: [paper('Data Sheet'), paper('Terms of Sale')] }),
    ...stage(6, 'eway', 'eway', papers(18, 'E-way Bill')),
    ...stage(6, 'invoice', 'invoice', papers(18, 'Tax Invoice')),
    ...stage(6, 'lr', 'lr', papers(18, 'Lorry Receipt')),
    ...stage(9, 'ftr', 'ftr', papers(26, 'Test Report')),
    ...stage(9, 'warranty', 'warranty', papers(26, 'Warranty Card')),
    ...stage(6, 'insurance', 'insurance', papers(18, 'Transit Policy')),
  };
}
