import { Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { SoughtDetail } from '../SoughtDetail';
import { shopsByDelivery } from '../shopsByDelivery';
import { PARTNERS_DETAIL } from './CallPartner';
import { DeliveryPartnerCard } from './DeliveryPartnerCard';
import { deliveryPartnerQuery } from './deliveryPartnerQuery';
import { MerchantCancellations } from './MerchantCancellations';

interface OrderPrivacy0155Props {
  orderId: string;
  /** Leaves out what the shops cancelled, which stands elsewhere on the page. */
  withoutCancellations?: boolean;
}

/** Who delivers an order, and what its shops cancelled. */
export function OrderPrivacy0155({ orderId, withoutCancellations = false }: OrderPrivacy0155Props) {
  const { data: partners } = useQuery(deliveryPartnerQuery(orderId));
  // Not read here: the page of the order reads it.
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const deliveries = shopsByDelivery(order?.lines ?? []);
  const shopsOf = (id: string) => deliveries.find(({ fulfillmentGroupId }) => fulfillmentGroupId === id)?.shops;
  return (
    <>
      {partners?.deliveries.some(({ current_partner }) => current_partner) && (
        <SoughtDetail id={PARTNERS_DETAIL}>
          <Stack gap={3}>
            {partners.deliveries.map(
              ({ delivery_id, current_partner: partner, contact }) =>
                partner && (
                  <DeliveryPartnerCard
                    key={delivery_id}
                    partner={partner}
                    shops={deliveries.length > 1 ? shopsOf(delivery_id) : undefined}
                    canWrite={contact?.available === true}
                    note={partners.note}
                  />
                ),
            )}
          </Stack>
        </SoughtDetail>
      )}
      {!withoutCancellations && <MerchantCancellations orderId={orderId} record={order} />}
    </>
  );
}
