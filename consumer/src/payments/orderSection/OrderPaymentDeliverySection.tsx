import { Stack } from '@marevo/ui';
import { OrderDeliveryPart } from './OrderDeliveryPart';
import { OrderPaymentPart } from './OrderPaymentPart';

interface OrderPaymentDeliverySectionProps {
  orderId: string;
  /** Sold by one person to another. They arrange the handover themselves, so only the payment shows. */
  personalSale?: boolean;
  /** Food from a restaurant, which is paid on the page that follows the order: only the delivery shows. */
  foodOrder?: boolean;
  /** Whether the order's page shows the delivery partner's number. */
  canCall?: boolean;
}

/** Where the payment and the delivery of an order stand, on the order's own page. */
export function OrderPaymentDeliverySection({
  orderId,
  personalSale = false,
  foodOrder = false,
  canCall,
}: OrderPaymentDeliverySectionProps) {
  return (
    <Stack gap={3}>
      {!foodOrder && <OrderPaymentPart key={orderId} orderId={orderId} />}
      {!personalSale && <OrderDeliveryPart orderId={orderId} canCall={canCall} />}
    </Stack>
  );
}
