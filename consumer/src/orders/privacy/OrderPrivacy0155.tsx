import { Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getDeliveryPartner, getMerchantCancellations } from '../../api/calls/privacy';
import { DeliveryPartnerCard } from './DeliveryPartnerCard';
import { MerchantCancellationCard } from './MerchantCancellationCard';

interface OrderPrivacy0155Props {
  orderId: string;
}

/** Who delivers an order, and what its shops cancelled. */
export function OrderPrivacy0155({ orderId }: OrderPrivacy0155Props) {
  const { data: partners } = useQuery({
    queryKey: ['delivery-partner', orderId],
    queryFn: () => getDeliveryPartner(orderId),
    retry: false,
  });
  const { data: cancelled } = useQuery({
    queryKey: ['merchant-cancellations', orderId],
    queryFn: () => getMerchantCancellations(orderId),
    retry: false,
  });
  const deliveries = partners?.deliveries ?? [];
  const cancellations = cancelled?.cancellations ?? [];
  if (!deliveries.some(({ current_partner }) => current_partner) && cancellations.length === 0) return null;
  return (
    <Stack gap={3}>
      {deliveries.map(
        ({ delivery_id, current_partner: partner, contact }) =>
          partner && (
            <DeliveryPartnerCard
              key={delivery_id}
              partner={partner}
              canWrite={contact?.available === true}
              note={partners?.note}
            />
          ),
      )}
      {cancellations.map((one) => (
        <MerchantCancellationCard key={one.merchant_cancellation_id} cancellation={one} note={cancelled?.note} />
      ))}
    </Stack>
  );
}
