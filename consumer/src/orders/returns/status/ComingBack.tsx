import { Button, Stack, ThemedText } from '@marevo/ui';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { newPinText } from '../../../texts/newPinText';
import { PinForCustomer } from '../../pin/PinForCustomer';
import type { ReturnActionsState } from './useReturnActions';

/** An item that comes back to the customer is collected with a PIN. */
export function ComingBack({ r, actions }: { r: ReturnCase; actions: ReturnActionsState }) {
  const { pin, running, busy, getPin } = actions;
  const isIssued = r.collection_pin_issued || pin;
  return (
    <Stack gap={3}>
      <ThemedText>
        {`Your item is coming back to you at ${r.second_point?.name ?? 'the collection point'}. There is no door delivery. Give your collection PIN when you collect; entering it confirms you received the item.`}
      </ThemedText>
      {pin && <ThemedText variant="heading">{`Collection PIN: ${pin}`}</ThemedText>}
      {pin && <PinForCustomer isShownOnce />}
      {isIssued && <ThemedText>{newPinText(!!pin)}</ThemedText>}
      <Button variant="secondary" loading={running === 'collectionPin'} disabled={busy} onPress={getPin}>
        {isIssued ? 'Get a new collection PIN' : 'Get my collection PIN'}
      </Button>
    </Stack>
  );
}
