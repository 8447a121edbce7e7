/*
 * Gathers what a buyer can do with a purchase order: pay it, call it off, see its refunds, or
 * begin another with the same goods. BuyerActions makes one payment object and hands it to both
 * PayOrder and CancelOrder, so the two see the same running work and close their buttons together.
 * RareActions keeps apart from the payment and needs the order alone.
 */
import { Button, InlineAlert, IntoView, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { moneyText } from '../../records/moneyText';
import type { PurchaseOrderLifecycle, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyPermissions } from '../../session/capabilities';
import { CopyToCart } from '../again/CopyToCart';
import { CancelOrder } from './CancelOrder';
import { PayOrder } from './PayOrder';
import { useBuyerPayment } from './useBuyerPayment';

export interface BuyerActionsProps {
  order: WholesalePurchaseOrder;
  /** Reads the order and the lists of orders again. */
  onRefresh: () => unknown;
  disabled: boolean;
}

/**
 * Cancelling is offered in these lifecycles alone, and for AWAITING_PAYMENT under one more
 * condition below.
 */
const UNPAID: readonly PurchaseOrderLifecycle[] = ['DRAFT', 'AWAITING_REVIEW', 'AWAITING_PAYMENT'];

/** Paying, cancelling, and refunds. With each visit the payment comes into view. */
export function BuyerActions({ payVisits, ...props }: BuyerActionsProps & { payVisits: number }) {
  const { order, onRefresh } = props;
  const payment = useBuyerPayment(props);
  // While the permissions are still unknown this is false, so the cancel button waits for them.
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  // Here a followed payment also takes the cancel button away, so an order is not called off while
  // money may be moving. In DRAFT or AWAITING_REVIEW, isFollowed plays no part.
  const awaitsPayment = order.lifecycle === 'AWAITING_PAYMENT';
  // An order without details yields an empty list, and the refunds line is left out.
  const refunds = order.order?.refunds ?? [];
  return (
    <>
      {awaitsPayment && (
        <IntoView on={payVisits}>
          <PayOrder payment={payment} onRefresh={onRefresh} />
        </IntoView>
      )}
      {mayPlace && UNPAID.includes(order.lifecycle) && !(awaitsPayment && payment.isFollowed) && (
        <CancelOrder payment={payment} onRefresh={onRefresh} />
      )}
      {refunds.length > 0 && (
        <ThemedText tone="muted">
          {`Refunds: ${refunds.map(({ amount, status }) => `${moneyText(amount)} ${status.toLowerCase()}`).join(', ')}`}
        </ThemedText>
      )}
    </>
  );
}

type RareActionsProps = Pick<BuyerActionsProps, 'order' | 'disabled'>;

/** What is rarely needed before an order is over. */
export function RareActions({ order, disabled }: RareActionsProps) {
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  return (
    <>
      {order.order?.paid && <InlineAlert tone="success">Payment received.</InlineAlert>}
      {mayPlace && order.status !== 'DRAFT' && <BuyGoodsAgain order={order} disabled={disabled} />}
    </>
  );
}

/** Leads from an earlier order to a new one with the same goods. */
function BuyGoodsAgain({ order, disabled }: RareActionsProps) {
  const [isOpen, setIsOpen] = useState(false);
  return isOpen ? (
    <IntoView>
      <CopyToCart orderId={order.purchase_order_id} disabled={disabled} onClose={() => setIsOpen(false)} />
    </IntoView>
  ) : (
    <Button block variant="secondary" disabled={disabled} onPress={() => setIsOpen(true)}>
      Buy these goods again
    </Button>
  );
}
