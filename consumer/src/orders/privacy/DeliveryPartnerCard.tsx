import { links } from '@marevo/device';
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { ignoreFailure } from '../../api/call';
import type { DeliveryPartner } from '../../records/orders/orderPrivacy';
import { Muted } from '../Muted';

interface DeliveryPartnerCardProps {
  partner: DeliveryPartner;
  /** Whose goods they bring, if an order comes in several deliveries. */
  shops?: string;
  /** The partner can still reach the customer. */
  canWrite: boolean;
  note?: string | null;
}

export function DeliveryPartnerCard({ partner, shops, canWrite, note }: DeliveryPartnerCardProps) {
  const { display_name, vehicle_type, vehicle_identifier, phone_number: phone } = partner;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Your Delivery Partner
        </ThemedText>
        <ThemedText>{[display_name, vehicle_type, vehicle_identifier].filter(Boolean).join(' · ')}</ThemedText>
        {shops ? <Muted text={`Brings your goods from ${shops}.`} /> : null}
        {phone ? (
          <Button variant="secondary" icon="phone" onPress={() => ignoreFailure(() => links.dial(phone))}>
            {`Call ${phone}`}
          </Button>
        ) : null}
        <Muted
          text={
            canWrite
              ? 'They can message you in the order chat. Your phone number is not shared, and they will not always call before arriving.'
              : 'Contact has ended for this delivery.'
          }
        />
        <Muted text={note} />
      </Stack>
    </Card>
  );
}
