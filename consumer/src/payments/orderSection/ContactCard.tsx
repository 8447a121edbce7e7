import { Card, Stack, ThemedText } from '@marevo/ui';
import type { DeliveryPartnerContact } from '../../records/orders/orderTracking';
import { isRouteOpen } from '../../session/isRouteOpen';
import { joined } from '../../texts/joined';

interface ContactCardProps {
  contact: DeliveryPartnerContact;
  /** Whether the order's page shows the delivery partner's number. */
  canCall?: boolean;
}

/** How the delivery partner and the customer reach each other. */
export function ContactCard({ contact, canCall = true }: ContactCardProps) {
  const { how, phone_calls, attempts, delivery_partner_can_contact_you: isComing } = contact;
  const hasChat = isRouteOpen('OpsChat');
  // Once a delivery partner has gone, nobody can call them.
  const button = isComing && canCall ? 'Call\u00a0…' : 'Ask for help with this delivery';
  const isMissed = attempts.some(({ outcome }) => outcome === 'CUSTOMER_UNREACHABLE');
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Contact with your Delivery Partner</ThemedText>
        <ThemedText>{how}</ThemedText>
        {phone_calls?.reason && <ThemedText tone="muted">{phone_calls.reason}</ThemedText>}
        {(isMissed || !hasChat) && (
          <ThemedText>
            {joined(
              [
                isMissed && 'Your Delivery Partner tried to reach you.',
                hasChat ? 'Open the chat with them on this order.' : `Use "${button}" under "More order details".`,
              ],
              ' ',
            )}
          </ThemedText>
        )}
      </Stack>
    </Card>
  );
}
