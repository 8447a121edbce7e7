import { Card, Stack, ThemedText } from '@marevo/ui';
import type { DeliveryPartnerContact } from '../../records/orders/orderTracking';

/** How the delivery partner and the customer reach each other. */
export function ContactCard({ contact: { how, phone_calls, attempts } }: { contact: DeliveryPartnerContact }) {
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Contact with your Delivery Partner</ThemedText>
        <ThemedText>{how}</ThemedText>
        {phone_calls?.reason && <ThemedText tone="muted">{phone_calls.reason}</ThemedText>}
        {attempts.some(({ outcome }) => outcome === 'CUSTOMER_UNREACHABLE') && (
          <ThemedText>Your Delivery Partner tried to reach you. Open the chat with them on this order.</ThemedText>
        )}
      </Stack>
    </Card>
  );
}
