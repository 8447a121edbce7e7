import type { OrderState } from './orderStatusLabel';

/** The states off an order's normal journey. */
export const ORDER_EXCEPTION_STATES: ReadonlySet<string> = new Set<OrderState>([
  'MERCHANT_REJECTED',
  'ITEM_UNAVAILABLE',
  'SUBSTITUTION_OFFERED',
  'CUSTOMER_CANCELLED',
  'CANCELLED',
  'DELIVERY_FAILED',
  'RETURNED_TO_MERCHANT',
  'REDELIVERY_SCHEDULED',
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'RESOLVED_REFUND',
]);

export function orderStatusTone(state: string): 'alert' | 'healthy' {
  return ORDER_EXCEPTION_STATES.has(state) ? 'alert' : 'healthy';
}
