import { Card, Stack, ThemedText } from '@marevo/ui';
import { isRouteOpen } from '../../navigation/routes';
import type { DeliveryPartnerContact } from '../../records/orders/orderTracking';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { joined } from '../../texts/joined';

/** How the delivery partner and the customer reach each other. */
export function ContactCard({ contact: { how, phone_calls, attempts } }: { contact: DeliveryPartnerContact }) {
  const hasChat = isRouteOpen('OpsChat', useOptionalAuth()?.assisted);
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
                hasChat ? 'Open the chat with them on this order.' : 'Use "Call\u00a0…" under "More order details".',
              ],
              ' ',
            )}
          </ThemedText>
        )}
      </Stack>
    </Card>
  );
}
