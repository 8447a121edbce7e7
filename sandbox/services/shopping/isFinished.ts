import type { Order } from '../../records/order';

const FINISHED = [
  'MARKED_DELIVERED',
  'CUSTOMER_CONFIRMED',
  'CUSTOMER_COLLECTED',
  'SETTLEMENT_ELIGIBLE',
  'COMPLETE',
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'RESOLVED_REFUND',
  'RESOLVED_RELEASE',
];

const CANCELLED = ['CANCELLED', 'CUSTOMER_CANCELLED', 'MERCHANT_REJECTED', 'ITEM_UNAVAILABLE', 'RETURNED_TO_MERCHANT'];

type Known = Pick<Order, 'state'> & Partial<Pick<Order, 'items' | 'partStates'>>;

/** No shop sends its part, whatever is said of the order as a whole: "RESOLVED_REFUND" may also end what was received. */
const isAllGone = ({ items = [], partStates = {} }: Known) =>
  items.length > 0 && items.every(({ shop }) => CANCELLED.includes(partStates[shop.id] ?? ''));

/** The customer has all of it. */
export const isFinished = (order: Known): boolean => FINISHED.includes(order.state) && !isAllGone(order);

/** Nothing of it will come. */
export const isCancelled = (order: Known): boolean => CANCELLED.includes(order.state) || isAllGone(order);
