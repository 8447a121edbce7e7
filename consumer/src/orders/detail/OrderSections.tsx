import { SectionBoundary, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import { OrderExtrasSection } from '../extras/OrderExtrasSection';
import { DestinationChoiceSection } from '../logistics/DestinationChoiceSection';
import { OrderLogisticsSection } from '../logistics/OrderLogisticsSection';
import { OrderPackagesSection } from '../parcels/OrderPackagesSection';
import { OrderStructureCard } from '../parcels/OrderStructureCard';
import { PudoPickupSection } from '../pickupPoints/PudoPickupSection';

/** The way of an order's goods. One part that fails leaves the others. */
export function OrderSections({ orderId }: { orderId: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Stack gap={5}>
      <PudoPickupSection orderId={orderId} />
      <DestinationChoiceSection orderId={orderId} />
      <SectionBoundary>
        <OrderLogisticsSection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderPaymentDeliverySection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderStructureCard orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderPackagesSection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderExtrasSection orderId={orderId} onOpenCart={() => navigation.navigate('Cart')} />
      </SectionBoundary>
    </Stack>
  );
}
