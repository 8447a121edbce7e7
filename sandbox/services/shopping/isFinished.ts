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

/**
 * Whether the part of each shop is cancelled. The state of the whole order doesn't tell: "RESOLVED_REFUND" may also end
 * an order that the customer has received.
 */
const isAllGone = ({ items = [], partStates = {} }: Known) =>
  items.length > 0 && items.every(({ shop }) => CANCELLED.includes(partStates[shop.id] ?? ''));

/** Whether the customer has all of an order. */
export const isFinished = (order: Known): boolean => FINISHED.includes(order.state) && !isAllGone(order);

/** Whether nothing of an order will come. */
export const isCancelled = (order: Known): boolean => CANCELLED.includes(order.state) || isAllGone(order);
