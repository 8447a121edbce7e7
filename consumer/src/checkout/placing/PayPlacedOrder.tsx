import { Screen } from '@marevo/ui';
import type { PlacedOrder } from '../../cart/OrderWork';
import { BeforePaying } from '../../orders/BeforePaying';
import { PrescriptionPhotos } from '../../orders/prescription/PrescriptionPhotos';
import { FoodPayment } from '../../payments/orderCard/FoodPayment';
import { BuyerProtectionNote } from '../summary/BuyerProtectionNote';

interface PayPlacedOrderProps {
  order: PlacedOrder;
  onOpen: () => void;
}

/** Takes the place of the checkout as soon as there is an order. */
export const PayPlacedOrder = ({
  order: { orderId, isFood, mayHavePrescription, whereTo },
  onOpen,
}: PayPlacedOrderProps) => (
  <Screen title={isFood ? 'Pay for your food' : 'Pay for your order'} subtitle={whereTo} width="form">
    {mayHavePrescription && <PrescriptionPhotos orderId={orderId} />}
    <FoodPayment
      key={orderId}
      orderId={orderId}
      foodOrder={isFood}
      onTrack={onOpen}
      // Its answer may have been lost, and with it its PIN.
      beforePaying={<BeforePaying orderId={orderId} isFood={isFood} />}
    />
    <BuyerProtectionNote />
  </Screen>
);
