import { Stack } from '@marevo/ui';
import { OrderDeliveryPart } from './OrderDeliveryPart';
import { OrderPaymentPart } from './OrderPaymentPart';

interface OrderPaymentDeliverySectionProps {
  orderId: string;
  /** Sold from person to person, who arrange the handover themselves: only the payment shows. */
  personalSale?: boolean;
  /** Food from a restaurant, which is paid where it is followed: only the delivery shows. */
  foodOrder?: boolean;
  /** The number of who brings the order stands on its page. */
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
