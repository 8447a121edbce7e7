import { type InstalmentState, lookUp, owesGoods } from '@marevo/ui';

const LABELS: Record<InstalmentState, string> = {
  AWAITING_INITIAL_PAYMENT: 'Waiting for first payment',
  ACTIVE: 'Still paying',
  GRACE_PERIOD: 'More time to pay',
  SUSPENDED: 'On hold',
  FULLY_PAID: 'Finished paying — wait for order',
  FULFILMENT_STARTED: 'Order started',
  COMPLETED: 'Completed',
  REFUND_PENDING: 'Refund in progress',
  REFUNDED: 'Refunded',
  CANCELLED: 'Cancelled',
  REPLACED: 'Moved to another purchase',
};

/** How far an agreement has come, for the business. The server may know newer states than this app. */
export function paymentLabel(state: string, stockProblem = false): string {
  if (stockProblem && owesGoods(state)) return 'Item unavailable — needs help';
  return lookUp(LABELS, state) ?? 'Check with Marevo';
}
