import { Button, IntoView, Screen, SectionBoundary } from '@marevo/ui';
import { FoodPayment } from '../../payments/orderCard/FoodPayment';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { useMoreDetails } from '../detail/useMoreDetails';
import { DestinationChoiceSection } from '../logistics/DestinationChoiceSection';
import { OrderLogisticsSection } from '../logistics/OrderLogisticsSection';
import { PinToCome } from '../pin/PinToCome';
import { MerchantCancellations } from '../privacy/MerchantCancellations';
import { OrderReturnsSection } from '../returns/OrderReturnsSection';
import { WaitingReturns } from '../returns/WaitingReturns';
import { FoodCollection } from './FoodCollection';
import { FoodDetails } from './FoodDetails';
import { FoodHandover } from './FoodHandover';
import { FoodJourney } from './FoodJourney';
import { FoodProgressCard } from './FoodProgressCard';
import { FoodHelp } from './help/FoodHelp';
import { useFoodOrder } from './useFoodOrder';

interface FoodTrackingProps {
  initial: OrderRecord;
  /** Null: not kept on this device. Undefined while it is being read. */
  pin: string | null | undefined;
  onBack: () => void;
}

/** Follows a restaurant order until the food was received. Key it by the order's id. */
export function FoodTracking({ initial, pin, onBack }: FoodTrackingProps) {
  const food = useFoodOrder(initial);
  const { orderId, record, paid, isOpen } = food;
  const { open, toggle } = useMoreDetails(orderId);
  return (
    <Screen title="Track your food" width="reading" back={{ label: 'My orders', onPress: onBack }}>
      <SectionBoundary>
        <MerchantCancellations orderId={orderId} record={record} />
      </SectionBoundary>
      {/* Comes into view once the order is paid, because the payment card goes away then. */}
      <IntoView on={Number(paid)}>
        <FoodProgressCard food={food} />
      </IntoView>
      <SectionBoundary>
        <WaitingReturns orderId={orderId} />
      </SectionBoundary>
      {!paid && isOpen && (
        <SectionBoundary>
          <FoodPayment key={orderId} orderId={orderId} />
        </SectionBoundary>
      )}
      {(food.needsPin || food.hidesPin) && <FoodHandover food={food} pin={pin} />}
      <FoodJourney food={food} />
      <FoodCollection food={food} />
      {food.isPinToCome && <PinToCome pin={pin} />}
      <SectionBoundary>
        <FoodHelp record={record} />
      </SectionBoundary>
      {paid && isOpen && (
        <>
          <SectionBoundary>
            <DestinationChoiceSection orderId={orderId} />
          </SectionBoundary>
          <SectionBoundary>
            <OrderLogisticsSection orderId={orderId} />
          </SectionBoundary>
        </>
      )}
      <SectionBoundary>
        <OrderReturnsSection orderId={orderId} existingOnly />
      </SectionBoundary>
      <Button block variant="secondary" expanded={open} onPress={toggle}>
        {open ? 'Hide order details' : 'See food and payment details'}
      </Button>
      {open && <FoodDetails record={record} />}
    </Screen>
  );
}
