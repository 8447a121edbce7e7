/*
 * Lays out a sale for the shop: its state, chats, goods, the seller's actions, buyer problems,
 * packing and papers. Two switches are kept here, one for the details and one for the problems,
 * and the first also decides whether a packed order still shows its packing card. Anything that
 * changes the order depends on a fresh read and on the permission to sell.
 */
import { Badge, type BadgeTone, Button, InlineAlert, IntoView } from '@marevo/ui';
import { useState } from 'react';
import { ClaimsCard } from '../claims/ClaimsCard';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import { useMerchantTools } from '../navigation/MerchantTools';
import type { PurchaseOrderLifecycle, WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useMyPermissions } from '../session/capabilities';
import { OrderDetails } from './documents/OrderDetails';
import { SaleGoods } from './goods/SaleGoods';
import { OrderChat } from './OrderChat';
import { orderStage } from './orderStage';
import type { useOrderRead } from './useOrderRead';

/**
 * Lists only the states that stand out. Any other, such as DISPATCHED, falls back to "info" where
 * the badge is drawn.
 */
const TONES: Partial<Record<PurchaseOrderLifecycle, BadgeTone>> = {
  REJECTED: 'alert',
  CANCELLED: 'alert',
  EXPIRED: 'alert',
  PAYMENT_EXPIRED: 'alert',
  ORDER_CANCELLED: 'alert',
  DISPUTED: 'alert',
  COMPLETED: 'success',
  DELIVERED: 'success',
  AWAITING_PAYMENT: 'warning',
  AWAITING_REVIEW: 'warning',
};

interface ShopOrderProps {
  order: WholesalePurchaseOrder;
  /**
   * Takes its type from the hook, so the two can't drift apart. It is passed on to the seller's
   * actions.
   */
  query: ReturnType<typeof useOrderRead>['query'];
  isFresh: boolean;
}

/** What the shop sees of an order that it was sent. */
export function ShopOrder({ order, query, isFresh }: ShopOrderProps) {
  const { purchase_order_id: id, lifecycle, next_steps } = order;
  // Counts as false while the permissions are unknown, which hides the chat with the buyer and
  // disables the actions.
  const maySell = useMyPermissions()?.includes('wholesale.orders') ?? false;
  // Each of these tools may be absent, so each is checked before it is rendered.
  const { OrderProceeds, SellerActions, PoWarehouseCard } = useMerchantTools();
  const menus = useMerchantNavigation();
  const [showsDetails, setShowsDetails] = useState(false);
  const [showsProblems, setShowsProblems] = useState(false);

  const { isAccepted, isPaid } = orderStage(order);
  const isPacking = lifecycle === 'PAID' || lifecycle === 'PROCESSING';
  const isPacked = lifecycle === 'READY_FOR_DISPATCH' || lifecycle === 'DISPATCHED';
  // A PAID order shows its packing card at once, a DISPATCHED one only with the details open, and
  // a DELIVERED one not even then.
  const showsPacking = isPacking || (isPacked && showsDetails);
  const disabled = !isFresh;
  // While packing, IntoView gets the constant 0, so a step from PAID to PROCESSING doesn't count
  // as a change. The seller's actions are keyed by the order's version, so a new version mounts
  // them afresh and drops what they held. Refunds count as absent when the nested order is
  // missing.
  return (
    <>
      {/* A new state comes from the shop's own tap: this page isn't read by the minute. Packing has its own words. */}
      <IntoView on={isPacking ? 0 : lifecycle}>
        <Badge tone={TONES[lifecycle] ?? 'info'}>{order.lifecycle_label}</Badge>
      </IntoView>
      {OrderProceeds && <OrderProceeds order={order} />}
      {order.status !== 'DRAFT' && order.submitted_at && maySell && (
        <OrderChat peer orderId={id} label="Chat with buyer" disabled={disabled} />
      )}
      <OrderChat orderId={id} label="Get help with this order" disabled={disabled} />
      {showsDetails && next_steps?.map((step) => <InlineAlert key={step}>{step}</InlineAlert>)}
      {order.rejection_reason && <InlineAlert tone="alert">{`Rejected: ${order.rejection_reason}`}</InlineAlert>}
      <SaleGoods order={order} />
      {SellerActions && (
        <SellerActions key={order.version} order={order} query={query} disabled={disabled || !maySell} />
      )}
      {isAccepted && isPaid && (
        <Button block variant="secondary" expanded={showsProblems} onPress={() => setShowsProblems(!showsProblems)}>
          {showsProblems ? 'Hide order problems' : 'See buyer problems'}
        </Button>
      )}
      {isAccepted && isPaid && showsProblems && (
        <ClaimsCard side="SELLER" orderId={id} hasRefunds={!!order.order?.refunds.length} />
      )}
      {isAccepted && isPaid && showsPacking && PoWarehouseCard && (
        <PoWarehouseCard
          orderId={id}
          disabled={disabled || !maySell}
          onContinue={() => menus.open('OrderDetail', { orderId: order.order?.order_id })}
        />
      )}
      <OrderDetails order={order} isOpen={showsDetails} onToggle={() => setShowsDetails(!showsDetails)} />
    </>
  );
}
