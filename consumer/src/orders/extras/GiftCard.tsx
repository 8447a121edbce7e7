import { Card, Stack, ThemedText } from '@marevo/ui';
import type { OrderGift } from '../../records/orders/orderExtras';

/** Who gets an order that is a gift, and what was written to them. */
export function GiftCard({ gift }: { gift: NonNullable<OrderGift['gift']> }) {
  const phone = gift.recipient_phone ? ` (${gift.recipient_phone})` : '';
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Gift order</ThemedText>
        <ThemedText>{`Delivering to: ${gift.recipient_name || 'Gift recipient'}${phone}. Paid by: you.`}</ThemedText>
        {gift.message && <ThemedText>{`Message: ${gift.message}`}</ThemedText>}
        {gift.sender_name && <ThemedText>{`From: ${gift.sender_name}`}</ThemedText>}
        {gift.delivery_instructions && <ThemedText>{`Instructions: ${gift.delivery_instructions}`}</ThemedText>}
      </Stack>
    </Card>
  );
}
