import { Button, Card, Stack, TextInput, ThemedText, withNumber } from '@marevo/ui';
import { giftText } from '../../shared/giftText';
import type { GiftForm } from './giftForm';

interface GiftFieldsProps {
  gift: GiftForm;
  onChange: (gift: GiftForm) => void;
  /** As typed above these fields. */
  recipientName: string;
  recipientPhone: string;
}

/** Makes the order a gift. What was typed stays when it is switched off. */
export function GiftFields({ gift, onChange, recipientName, recipientPhone }: GiftFieldsProps) {
  const recipient = withNumber(recipientName.trim() || 'the recipient above', recipientPhone.trim());
  return (
    <Card>
      <Stack gap={3}>
        <Button
          icon="gift"
          variant={gift.on ? 'primary' : 'secondary'}
          selected={gift.on}
          onPress={() => onChange({ ...gift, on: !gift.on })}
        >
          {gift.on ? 'Sending as a gift' : 'Send as a gift'}
        </Button>
        {gift.on && (
          <>
            <ThemedText>{giftText(recipient)}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              Enter the recipient's name and phone above. They receive the parcel only; they do not see your account,
              payment or other orders. Check the details before you pay.
            </ThemedText>
            <TextInput
              label="Gift message (optional)"
              multiline
              value={gift.message}
              onChangeText={(message) => onChange({ ...gift, message })}
            />
            <TextInput
              label="From (optional)"
              value={gift.senderName}
              onChangeText={(senderName) => onChange({ ...gift, senderName })}
            />
            <TextInput
              label="Delivery instructions (optional)"
              multiline
              value={gift.instructions}
              onChangeText={(instructions) => onChange({ ...gift, instructions })}
            />
          </>
        )}
      </Stack>
    </Card>
  );
}
