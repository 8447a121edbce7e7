import { useQuery } from '@tanstack/react-query';
import { getDeliveryContact } from '../../api/calls/orderPayment';
import { orderTrackingQuery } from '../orderTrackingQuery';
import { useArrivalRead } from '../useArrivalRead';
import { ContactCard } from './ContactCard';
import { TrackingCard } from './TrackingCard';

interface OrderDeliveryPartProps {
  orderId: string;
  /** Whether the order's page shows the delivery partner's number. */
  canCall?: boolean;
}

/** Where the delivery of an order stands. What can't be read, or is broken, is left out. */
export function OrderDeliveryPart({ orderId, canCall }: OrderDeliveryPartProps) {
  const { data: tracking } = useQuery({ ...orderTrackingQuery(orderId), ...useArrivalRead() });
  const { data: contact } = useQuery({
    queryKey: ['order-contact', orderId],
    queryFn: () => getDeliveryContact(orderId),
    retry: false,
  });
  const isTracked = Array.isArray(tracking?.parcels) && Array.isArray(tracking.timeline);
  const hasContact = Array.isArray(contact?.attempts) && typeof contact.how === 'string';
  return (
    <>
      {isTracked && tracking.parcels.length > 0 && <TrackingCard key={orderId} tracking={tracking} />}
      {hasContact && (contact.delivery_partner_can_contact_you || contact.attempts.length > 0) && (
        <ContactCard contact={contact} canCall={canCall} />
      )}
    </>
  );
}
