import { Card } from '@marevo/ui';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { OrderProceeds } from './OrderProceeds';
import { isHistoricalOrder } from './proceedsLabel';

/** What the shop receives for a purchase order. Shows nothing if the order ended for good before it was paid. */
export function SaleProceeds({ order }: { order: WholesalePurchaseOrder }) {
  const isPaid = order.order?.paid ?? false;
  const isOver = isHistoricalOrder(order.lifecycle) && (isPaid || !order.can_reaccept);
  if (isOver && !isPaid) return null;
  return (
    <Card>
      <OrderProceeds
        compact
        simple
        money={order.seller_money}
        historical={isOver}
        awaitingPayment={!isPaid}
        awaitsShop={order.can_reaccept}
      />
    </Card>
  );
}
