import { SectionBoundary, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { OrderPaymentPart } from '../../payments/orderSection/OrderPaymentPart';
import { BuyAgain } from '../extras/BuyAgain';
import { AlternativeOffersCard } from '../help/AlternativeOffersCard';
import { OrderLogisticsSection } from '../logistics/OrderLogisticsSection';
import { PudoPickupSection } from '../pickupPoints/PudoPickupSection';
import type { NextStep } from './nextStep';

interface NextStepSectionProps {
  orderId: string;
  step: NextStep | undefined;
}

/** The part of the page with which the customer goes on. It stands first, and not in its usual place. */
export const NextStepSection = memo(({ orderId, step }: NextStepSectionProps) => {
  const navigation = useNavigation<ConsumerNavigation>();
  if (!step) return null;
  return (
    <SectionBoundary>
      {step === 'decide' && <AlternativeOffersCard orderId={orderId} isAwaited />}
      {step === 'pay' && (
        <Stack gap={3}>
          <OrderPaymentPart orderId={orderId} />
        </Stack>
      )}
      {step === 'collect' && <PudoPickupSection orderId={orderId} />}
      {step === 'reroute' && <OrderLogisticsSection orderId={orderId} />}
      {step === 'again' && <BuyAgain orderId={orderId} onOpenCart={() => navigation.navigate('Cart')} />}
    </SectionBoundary>
  );
});
