import { TextInput, ThemedText } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import { GiftFields } from '../extras/GiftFields';
import type { Checkout } from '../useCheckout';
import { isCutOff, type ReceiverForm } from './receiverForm';

/** Who receives the order in the customer's place. */
export function Receiver({ checkout: { choosing, choices, places } }: { checkout: Checkout }) {
  const { subscribe, getView } = choosing;
  const { recipientName, recipientPhone, gift } = useSyncExternalStore(subscribe, () => getView().receiver);
  const changeReceiver = (change: Partial<ReceiverForm>) => {
    const stationId = choices.mode === 'PUDO' ? places.stationId : undefined;
    choosing.choose({ type: 'receiver', placeId: choices.placeId, stationId });
    choosing.changeReceiver(change);
  };
  return (
    <>
      <ThemedText variant="label">Someone else receiving? (optional)</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        If you add a recipient, we send them a delivery-authorization notice so they can receive the order for you.
      </ThemedText>
      <TextInput
        label="Recipient name (optional)"
        value={recipientName}
        onChangeText={(typed) => changeReceiver({ recipientName: typed })}
      />
      <TextInput
        label="Recipient phone (optional)"
        keyboardType="phone-pad"
        value={recipientPhone}
        problem={isCutOff(recipientPhone) ? 'This number is not complete.' : undefined}
        onChangeText={(typed) => changeReceiver({ recipientPhone: typed })}
      />
      <GiftFields
        gift={gift}
        onChange={(changed) => changeReceiver({ gift: changed })}
        recipientName={recipientName}
        recipientPhone={recipientPhone}
      />
    </>
  );
}
