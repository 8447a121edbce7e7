import { useQuery } from '@tanstack/react-query';
import { getDeliveryPartner } from '../../api/calls/privacy';
import { DeliveryPartnerCard } from './DeliveryPartnerCard';
import { MerchantCancellations } from './MerchantCancellations';

interface OrderPrivacy0155Props {
  orderId: string;
  /** What the shops cancelled stands elsewhere on the page. */
  withoutCancellations?: boolean;
}

/** Who delivers an order, and what its shops cancelled. */
export function OrderPrivacy0155({ orderId, withoutCancellations = false }: OrderPrivacy0155Props) {
  const { data: partners } = useQuery({
    queryKey: ['delivery-partner', orderId],
    queryFn: () => getDeliveryPartner(orderId),
    retry: false,
  });
  return (
    <>
      {partners?.deliveries.map(
        ({ delivery_id, current_partner: partner, contact }) =>
          partner && (
            <DeliveryPartnerCard
              key={delivery_id}
              partner={partner}
              canWrite={contact?.available === true}
              note={partners.note}
            />
          ),
      )}
      {!withoutCancellations && <MerchantCancellations orderId={orderId} />}
    </>
  );
}
