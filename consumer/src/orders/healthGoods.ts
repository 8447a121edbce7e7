import { lookUp, type OrderState } from '@marevo/ui';
import type { PurchasedItem } from '../records/orders/orderRecord';

export function healthOrderKind(items: readonly PurchasedItem[]): 'none' | 'mixed' | 'health' {
  const health = items.filter(({ health_purchase }) => health_purchase != null).length;
  if (health === 0) return 'none';
  return health === items.length ? 'health' : 'mixed';
}

const LINE_LABEL: Partial<Record<OrderState, string>> = {
  NEW: 'Waiting for the shop',
  MERCHANT_NOTIFIED: 'Waiting for the shop',
  MERCHANT_ACCEPTED: 'Shop accepted your order',
  PREPARING: 'Shop is getting your items ready',
  READY: 'Items prepared',
  AWAITING_RIDER_ASSIGNMENT: 'Preparing delivery',
  RIDER_ASSIGNED: 'Preparing delivery',
  PICKED_UP: 'Collected from the shop',
  OUT_FOR_DELIVERY: 'On the way',
  CUSTOMER_COLLECTED: 'Received',
  CUSTOMER_CONFIRMED: 'Received',
  SETTLEMENT_ELIGIBLE: 'Received',
  COMPLETE: 'Received',
  MERCHANT_REJECTED: 'Shop could not accept',
  ITEM_UNAVAILABLE: 'Item unavailable',
  SUBSTITUTION_OFFERED: 'Shop offered a different item — review it',
  PARTIALLY_FULFILLED: 'Only part of the order received',
  CUSTOMER_CANCELLED: 'Cancelled',
  CANCELLED: 'Cancelled',
  DELIVERY_FAILED: 'Delivery problem',
  REDELIVERY_SCHEDULED: 'Another delivery arranged',
  RETURNED_TO_MERCHANT: 'Returned to the shop',
  DISPUTED: 'Marevo is reviewing a problem',
  HELD_FOR_INVESTIGATION: 'Marevo is reviewing a problem',
  RESOLVED_REFUND: 'Refund resolved — check payment details',
};

/** Where health products are; undefined if the general label of the state will do. */
export const healthLineLabel = (state: string): string | undefined => lookUp(LINE_LABEL, state);

export const HEALTH_ORDER_PROBLEMS = [
  'Wrong item or strength',
  'Missing item',
  'Damaged or opened pack',
  'Expired product',
  'Other problem',
].map((label) => ({ value: label, label }));
