import { TextInput, ThemedText } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import { GiftFields } from '../extras/GiftFields';
import { MissingPart } from '../MissingPart';
import type { Checkout } from '../useCheckout';
import { isCutOff, type ReceiverForm, receiverProblem } from './receiverForm';

/** Who receives the order in the customer's place. */
export function Receiver({ checkout: { choosing, cartKey, choices, places, missed } }: { checkout: Checkout }) {
  const { subscribe, getView } = choosing;
  const receiver = useSyncExternalStore(subscribe, () => getView().receiver);
  const { recipientName, recipientPhone, gift } = receiver;
  const changeReceiver = (change: Partial<ReceiverForm>) => {
    const stationId = choices.mode === 'PUDO' ? places.stationId : undefined;
    choosing.choose({ type: 'receiver', goods: cartKey, placeId: choices.placeId, stationId });
    choosing.changeReceiver(change);
  };
  const phoneProblem = isCutOff(recipientPhone) ? 'Check the digits of this number.' : undefined;
  return (
    <>
      <ThemedText variant="label">Someone else receiving? (optional)</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        If you add a recipient, we send them a delivery-authorization notice so they can receive the order for you.
      </ThemedText>
      <MissingPart taps={missed.receiver} text={receiverProblem(receiver) ?? false}>
        <TextInput
          label="Recipient name (optional)"
          value={recipientName}
          onChangeText={(typed) => changeReceiver({ recipientName: typed })}
        />
        <TextInput
          label="Recipient phone (optional)"
          keyboardType="phone-pad"
          value={recipientPhone}
          // On a phone, a tap on "Continue to payment" leaves this field in use, where a problem would not show.
          error={missed.receiver > 0 ? phoneProblem : undefined}
          // A single line: it appears when the field is left, and more would move that button away under the mouse.
          problem={phoneProblem}
          onChangeText={(typed) => changeReceiver({ recipientPhone: typed })}
        />
      </MissingPart>
      <GiftFields
        gift={gift}
        onChange={(changed) => changeReceiver({ gift: changed })}
        recipientName={recipientName}
        recipientPhone={recipientPhone}
      />
    </>
  );
}
