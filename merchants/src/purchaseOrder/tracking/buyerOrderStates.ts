import { lookUp } from '@marevo/ui';
import type { PurchaseOrderLifecycle, ReceiptStatus } from '../../records/PurchaseOrder';

/** What the buyer has to do with an order: something now, wait, or nothing any more. */
export type BuyerOrderGroup = 'action' | 'ongoing' | 'past';

interface OrderState {
  label: string;
  /** Orders with a lower number come first in their group. */
  priority: number;
  group: BuyerOrderGroup;
}

const STATES: Record<PurchaseOrderLifecycle, OrderState> = {
  DRAFT: { label: 'Finish order', priority: 1, group: 'action' },
  AWAITING_REVIEW: { label: 'Waiting for shop', priority: 2, group: 'ongoing' },
  AWAITING_PAYMENT: { label: 'Pay for goods', priority: 0, group: 'action' },
  PAID: { label: 'Shop preparing goods', priority: 2, group: 'ongoing' },
  PROCESSING: { label: 'Shop preparing goods', priority: 2, group: 'ongoing' },
  READY_FOR_DISPATCH: { label: 'Ready to send', priority: 2, group: 'ongoing' },
  DISPATCHED: { label: 'On the way', priority: 2, group: 'ongoing' },
  AT_PUDO: { label: 'At pickup point', priority: 0, group: 'action' },
  DELIVERED: { label: 'Goods delivered', priority: 0, group: 'action' },
  COMPLETED: { label: 'Completed', priority: 3, group: 'past' },
  DISPUTED: { label: 'Order problem', priority: 0, group: 'action' },
  REJECTED: { label: 'Shop could not supply', priority: 3, group: 'past' },
  EXPIRED: { label: 'Order expired', priority: 3, group: 'past' },
  PAYMENT_EXPIRED: { label: 'Order expired', priority: 3, group: 'past' },
  CANCELLED: { label: 'Cancelled', priority: 3, group: 'past' },
  ORDER_CANCELLED: { label: 'Cancelled', priority: 3, group: 'past' },
};

const UNKNOWN: OrderState = { label: 'See order', priority: 3, group: 'past' };

const stateOf = (lifecycle: PurchaseOrderLifecycle) => lookUp(STATES, lifecycle) ?? UNKNOWN;

/** The state in the buyer's words. */
export const buyerOrderAction = (lifecycle: PurchaseOrderLifecycle): string => stateOf(lifecycle).label;

export const buyerOrderPriority = (lifecycle: PurchaseOrderLifecycle): number => stateOf(lifecycle).priority;

interface OrderProgress {
  lifecycle: PurchaseOrderLifecycle;
  tracking_attention?: boolean;
  receipt_status?: ReceiptStatus | null;
}

/** Whether all goods that have come are counted. */
export const isCounted = (status?: ReceiptStatus | null): boolean => status === 'FULLY_RECEIVED' || status === 'CLOSED';

/** The order as a member sees it who may not count goods: it doesn't wait for a count. */
export const withoutCount = <Order extends OrderProgress>(order: Order): Order => ({ ...order, receipt_status: null });

export function buyerTrackingGroup({ lifecycle, tracking_attention, receipt_status }: OrderProgress): BuyerOrderGroup {
  const mustCount = lifecycle === 'COMPLETED' && !!receipt_status && !isCounted(receipt_status);
  return tracking_attention || mustCount ? 'action' : stateOf(lifecycle).group;
}
