import type { PurchaseOrderLifecycle, WholesalePurchaseOrder } from '../../records/PurchaseOrder';

const ENDED: readonly PurchaseOrderLifecycle[] = [
  'PAYMENT_EXPIRED',
  'ORDER_CANCELLED',
  'REJECTED',
  'CANCELLED',
  'EXPIRED',
];

/** What a shop can do about an order that it was sent. All of it follows from the order as the server shows it. */
export function saleSteps(po: WholesalePurchaseOrder) {
  const { lifecycle, order, can_reaccept, delivery } = po;
  const shopCarries = delivery.fulfilment_party === 'WHOLESALER';
  const toPickupPoint = delivery.destination_type === 'PUDO_STATION';
  return {
    isOver: ENDED.includes(lifecycle) && !can_reaccept,
    decision: decisionOn(po),
    /** The label of the button that opens the order's own page. */
    handover: order ? handoverLabel(lifecycle, shopCarries && toPickupPoint) : undefined,
    maySend: shopCarries && lifecycle === 'READY_FOR_DISPATCH' && !delivery.dispatched_at,
    mayDeliver: shopCarries && lifecycle === 'DISPATCHED' && delivery.destination_type === 'MERCHANT_LOCATION',
    dropsOff: shopCarries && toPickupPoint,
  };
}

/** Which answers are open to the shop; undefined if there is nothing to decide. */
function decisionOn({ status, lifecycle, delivery, can_reaccept, can_reject_accepted }: WholesalePurchaseOrder) {
  const mayAccept = lifecycle === 'AWAITING_REVIEW' || !!can_reaccept;
  if (!mayAccept && !can_reject_accepted) return undefined;
  const isNew = status === 'AWAITING_REVIEW';
  const paysDelivery = delivery.fee_payer === 'WHOLESALER';
  return {
    mayAccept,
    mayReject: isNew || !!can_reject_accepted,
    paysDelivery,
    /** The shop may pay for the delivery in place of the buyer. */
    mayPayDelivery: isNew && delivery.mode === 'MAREVO_DELIVERY' && !paysDelivery,
  };
}

function handoverLabel(lifecycle: PurchaseOrderLifecycle, toPickupPoint: boolean): string | undefined {
  if (lifecycle === 'DISPATCHED' || lifecycle === 'AT_PUDO') return 'Track goods';
  if (lifecycle !== 'READY_FOR_DISPATCH') return undefined;
  return toPickupPoint ? 'Drop off at PUDO' : 'Order handover';
}
