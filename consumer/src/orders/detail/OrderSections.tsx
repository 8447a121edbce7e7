import { SectionBoundary, Stack } from '@marevo/ui';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import { DestinationChoiceSection } from '../logistics/DestinationChoiceSection';
import { OrderLogisticsSection } from '../logistics/OrderLogisticsSection';
import { OrderPackagesSection } from '../parcels/OrderPackagesSection';
import { OrderStructureCard } from '../parcels/OrderStructureCard';

const GUARDED = [OrderLogisticsSection, OrderPaymentDeliverySection, OrderStructureCard, OrderPackagesSection];

/** The way of an order's goods. One part that fails leaves the others. */
export function OrderSections({ orderId }: { orderId: string }) {
  return (
    <Stack gap={5}>
      <DestinationChoiceSection orderId={orderId} />
      {GUARDED.map((Part) => (
        <SectionBoundary key={Part.name}>
          <Part orderId={orderId} />
        </SectionBoundary>
      ))}
    </Stack>
  );
}
