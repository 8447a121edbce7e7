import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { phoneTime } from '../../../format/phoneTime';
import { Stack } from '../../../layout/Stack';
import { PinDigits } from '../../PinDigits';

interface ReceiverPinBlockProps {
  handoverId: string;
  sender: string;
  pin: { pin: string; expiresAt?: string | null };
  onClose: () => void;
}

export const ReceiverPinBlock = ({ handoverId, sender, pin: { pin, expiresAt }, onClose }: ReceiverPinBlockProps) => (
  <Stack gap={3} testID={`handover-pin-${handoverId}`}>
    <ThemedText variant="subheading">{`Read this PIN to ${sender}`}</ThemedText>
    <PinDigits pin={pin} name="Handover PIN" />
    <ThemedText variant="caption" tone="muted">
      {`They enter it in their app. Nothing moves until they do. Parcels you marked Missing, Damaged or Wrong never move to you.${expiresAt ? ` Valid until ${phoneTime(expiresAt)}.` : ''} Never send this PIN in a message.`}
    </ThemedText>
    <Button variant="secondary" testID={`pin-done-${handoverId}`} onPress={onClose}>
      Done
    </Button>
  </Stack>
);
