import { SectionBoundary, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { OrderDeliveryPart } from '../../payments/orderSection/OrderDeliveryPart';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import type { DeliveryPartnerInfo } from '../../records/orders/orderPrivacy';
import { OrderExtrasSection } from '../extras/OrderExtrasSection';
import { DestinationChoiceSection } from '../logistics/DestinationChoiceSection';
import { OrderLogisticsSection } from '../logistics/OrderLogisticsSection';
import { OrderPackagesSection } from '../parcels/OrderPackagesSection';
import { OrderStructureCard } from '../parcels/OrderStructureCard';
import { PudoPickupSection } from '../pickupPoints/PudoPickupSection';
import { deliveryPartnerQuery } from '../privacy/deliveryPartnerQuery';
import type { NextStep } from './nextStep';

interface OrderSectionsProps {
  orderId: string;
  /** The next step: its part stands at the top of the page, and is left out here. */
  step: NextStep | undefined;
}

const hasNumber = (partners: DeliveryPartnerInfo | null) =>
  partners?.deliveries.some(({ current_partner }) => current_partner?.phone_number);

/** How an order's goods get to the customer. If one part fails, the others stay. */
export const OrderSections = memo(({ orderId, step }: OrderSectionsProps) => {
  const navigation = useNavigation<ConsumerNavigation>();
  // Not read here: while somebody brings the order, the call at the top of the page reads who it is.
  const { data: canCall = false } = useQuery({ ...deliveryPartnerQuery(orderId), enabled: false, select: hasNumber });
  return (
    <Stack gap={3}>
      {step !== 'collect' && <PudoPickupSection orderId={orderId} />}
      <DestinationChoiceSection orderId={orderId} />
      {step !== 'reroute' && (
        <SectionBoundary>
          <OrderLogisticsSection orderId={orderId} />
        </SectionBoundary>
      )}
      <SectionBoundary>
        {step === 'pay' ? (
          <OrderDeliveryPart orderId={orderId} canCall={canCall} />
        ) : (
          <OrderPaymentDeliverySection orderId={orderId} canCall={canCall} />
        )}
      </SectionBoundary>
      <SectionBoundary>
        <OrderStructureCard orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderPackagesSection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderExtrasSection
          orderId={orderId}
          withoutBuyAgain={step === 'again'}
          onOpenCart={() => navigation.navigate('Cart')}
        />
      </SectionBoundary>
    </Stack>
  );
});
