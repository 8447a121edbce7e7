import { Stack } from '@marevo/ui';
import type { ReactNode } from 'react';
import { OrderDeliveryPart } from './OrderDeliveryPart';
import { OrderPaymentPart } from './OrderPaymentPart';

interface OrderPaymentDeliverySectionProps {
  orderId: string;
  /** Sold from person to person, who arrange the handover themselves: only the payment shows. */
  personalSale?: boolean;
  /** Food from a restaurant, which is paid where it is followed: only the delivery shows. */
  foodOrder?: boolean;
  /** What speaks against paying, above the ways to pay. */
  beforePaying?: ReactNode;
  /** The number of who brings the order stands on its page. */
  canCall?: boolean;
}

/** Where the payment and the delivery of an order stand, on the order's own page. */
export function OrderPaymentDeliverySection({
  orderId,
  personalSale = false,
  foodOrder = false,
  beforePaying,
  canCall,
}: OrderPaymentDeliverySectionProps) {
  return (
    <Stack gap={5}>
      {!foodOrder && <OrderPaymentPart key={orderId} orderId={orderId} beforePaying={beforePaying} />}
      {!personalSale && <OrderDeliveryPart orderId={orderId} canCall={canCall} />}
    </Stack>
  );
}
