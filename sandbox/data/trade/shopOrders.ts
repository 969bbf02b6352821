import { table } from '../../engine/table';
import { daysAgo } from '../days';

export type OrderLine = { productId: number; quantity: number | string; unit: string };

/** The carts of those who are signed in. */
export const cartRows = table<OrderLine & { id: number; buyerId: number }>('shop carts', () => []);

/** The road of an order; the last status lies beside it. */
export const orderStatuses = [
  { id: 1, name: 'New' },
  { id: 2, name: 'PI Issued' },
  { id: 3, name: 'PI Approved' },
  { id: 4, name: 'Order Confirmed' },
  { id: 5, name: 'Ready to Dispatch' },
  { id: 6, name: 'In Transit' },
  { id: 8, name: 'Paid' },
  { id: 9, name: 'Delivered' },
  { id: 10, name: 'Cancelled' },
];

export type ShopOrder = {
  id: number;
  /** None for a guest. */
  buyerId?: number;
  statusId: number;
  lines: OrderLine[];
  created: Date;
  /** What the quote form sent. */
  entered: Record<string, string | undefined>;
};

// status, days ago, product, quantity, unit
const samples = [
  [9, 64, 101, 10],
  [10, 55, 301, 1],
  [9, 48, 202, 1],
  [8, 30, 501, 180, 'Kg'],
  [6, 21, 103, 36],
  [5, 16, 203, 2],
  [4, 12, 401, 300, 'Meter'],
  [3, 8, 204, 1],
  [2, 5, 104, 12],
  [2, 3, 302, 4],
  [1, 2, 403, 60, 'Meter'],
  [1, 1, 601, 2],
] as const;

const buyers = [101, 102];

/** The customer and the surveyor each have enquiries in every stage: 7301 and on, 7401 and on. */
export const shopOrders = table<ShopOrder>('shop orders', () =>
  buyers.flatMap((buyerId, place) =>
    samples.map(([statusId, days, productId, quantity, unit = 'NOS'], index) => ({
      id: 7301 + place * 100 + index,
      buyerId,
      statusId,
      lines: [{ productId, quantity, unit }],
      created: daysAgo(days, '11:20'),
      entered: { state: '4', time: 'Within 15 days', remarks: index % 2 ? '' : 'Please call before the truck leaves.' },
    })),
  ),
);

/** The numbers that guests have proved; `name` comes with their details. */
export const shopGuests = table<{ mobile: string; name?: string; email?: string }>('shop guests', () => []);
