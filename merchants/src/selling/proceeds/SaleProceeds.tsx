import { Card } from '@marevo/ui';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { OrderProceeds } from './OrderProceeds';
import { isHistoricalOrder } from './proceedsLabel';

/** What the shop receives for a purchase order, on the order's page. */
export const SaleProceeds = ({ order }: { order: WholesalePurchaseOrder }) => (
  <Card>
    <OrderProceeds
      compact
      simple
      money={order.seller_money}
      historical={isHistoricalOrder(order.lifecycle)}
      awaitingPayment={!order.order?.paid}
    />
  </Card>
);
