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

/** The customer has all of it. */
export const isFinished = ({ state }: Pick<Order, 'state'>): boolean => FINISHED.includes(state);

/** Nothing of it will come. */
export const isCancelled = ({ state }: Pick<Order, 'state'>): boolean => CANCELLED.includes(state);
