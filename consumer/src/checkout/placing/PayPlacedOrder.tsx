import { Screen } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { PlacedOrder } from '../../cart/placed/OrderWork';
import { orderDetailQuery } from '../../orders/detail/orderDetailQuery';
import { useIsOnlyCodes } from '../../orders/nonPhysical/useIsOnlyCodes';
import { OrderToPay } from '../../orders/OrderToPay';
import { PrescriptionPhotos } from '../../orders/prescription/PrescriptionPhotos';
import { FoodPayment } from '../../payments/orderCard/FoodPayment';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { BuyerProtectionNote } from '../summary/BuyerProtectionNote';

interface PayPlacedOrderProps {
  order: PlacedOrder;
  onOpen: () => void;
}

/** Takes the place of the checkout as soon as there is an order. */
export function PayPlacedOrder({ order, onOpen }: PayPlacedOrderProps) {
  const { orderId, isFood = false, mayHavePrescription, whereTo } = order;
  const { data: payment } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  // Reads the order's page ahead: it has the PIN, which the customer needs even if they are offline by then.
  useQuery({ ...orderDetailQuery(orderId), enabled: payment?.paid === true, refetchInterval: false });
  const isOnlyCodes = useIsOnlyCodes(orderId, payment?.paid === true && !isFood) || order.isOnlyCodes;
  const toPay = isFood ? 'Pay for your food' : 'Pay for your order';
  return (
    <Screen title={payment?.paid ? 'Your order' : toPay} subtitle={isOnlyCodes ? undefined : whereTo} width="form">
      {mayHavePrescription && <PrescriptionPhotos orderId={orderId} />}
      <OrderToPay orderId={orderId} isFood={isFood}>
        <FoodPayment key={orderId} orderId={orderId} foodOrder={isFood} isOnlyCodes={isOnlyCodes} onTrack={onOpen} />
      </OrderToPay>
      {!isOnlyCodes && <BuyerProtectionNote />}
    </Screen>
  );
}
