import type { PurchaseOrderLifecycle, WholesalePurchaseOrder } from '../records/PurchaseOrder';

const ARRIVING: readonly PurchaseOrderLifecycle[] = ['DISPATCHED', 'DELIVERED', 'COMPLETED', 'DISPUTED'];

/** What can be done with an order as it stands now. */
export function orderStage({ status, lifecycle, order, receipt_status }: WholesalePurchaseOrder) {
  const isAccepted = status === 'ACCEPTED';
  const isPaid = order?.paid ?? false;
  const isArriving = ARRIVING.includes(lifecycle);
  return {
    isAccepted,
    isPaid,
    awaitsPayment: isAccepted && lifecycle === 'AWAITING_PAYMENT' && !isPaid,
    /** Goods are there, or a count has begun. */
    canCountGoods: isAccepted && (isArriving || (!!receipt_status && receipt_status !== 'AWAITING_RECEIPT')),
    canCountAgain: isArriving && receipt_status !== 'CLOSED',
    canReportProblem: isAccepted && isPaid,
  };
}
