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
  /** Also offers what is rarely needed, such as buying the goods again. */
  showSecondary: boolean;
}

const UNPAID: readonly PurchaseOrderLifecycle[] = ['DRAFT', 'AWAITING_REVIEW', 'AWAITING_PAYMENT'];

/** Paying, cancelling, refunds, and buying the same goods again. */
export function BuyerActions({ showSecondary, ...props }: BuyerActionsProps) {
  const { order, onRefresh, disabled } = props;
  const payment = useBuyerPayment(props);
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  const awaitsPayment = order.lifecycle === 'AWAITING_PAYMENT';
  const refunds = order.order?.refunds ?? [];
  return (
    <>
      {awaitsPayment && <PayOrder payment={payment} onRefresh={onRefresh} />}
      {order.order?.paid && showSecondary && <InlineAlert tone="success">Payment received.</InlineAlert>}
      {mayPlace && UNPAID.includes(order.lifecycle) && !(awaitsPayment && payment.isFollowed) && (
        <CancelOrder payment={payment} onRefresh={onRefresh} />
      )}
      {mayPlace && showSecondary && order.status !== 'DRAFT' && <BuyGoodsAgain order={order} disabled={disabled} />}
      {refunds.length > 0 && (
        <ThemedText tone="muted">
          {`Refunds: ${refunds.map(({ amount, status }) => `${moneyText(amount)} ${status.toLowerCase()}`).join(', ')}`}
        </ThemedText>
      )}
    </>
  );
}

interface BuyGoodsAgainProps {
  order: WholesalePurchaseOrder;
  disabled: boolean;
}

/** Leads from an earlier order to a new one with the same goods. */
function BuyGoodsAgain({ order, disabled }: BuyGoodsAgainProps) {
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
