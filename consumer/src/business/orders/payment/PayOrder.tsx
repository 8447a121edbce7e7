/*
 * Takes the user through a payment in two stages: choosing a method with its number or card brand,
 * then answering a question that repeats the amount. usePaymentChoice holds the choice and whether
 * it is under review, and open.pay sends it. A simulated payment takes the same path with other
 * words, so a change to the steps affects both kinds.
 */
import {
  Button,
  formatMoneyText,
  PaymentMethodChoice,
  payingNumberNotes,
  Question,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import type { BusinessOrderPayment } from '../../../records/business/orders';
import type { OrderPartProps } from '../useBusinessOrder';
import { usePaymentChoice } from './usePaymentChoice';

interface PayOrderProps extends OrderPartProps {
  payment: BusinessOrderPayment;
  /**
   * Passed beside the order because the parent has already made sure that there is a total.
   */
  total: string;
}

/** Asks how to pay, and once more before any money moves. */
export function PayOrder({ order, open, payment, total }: PayOrderProps) {
  const choice = usePaymentChoice(order, payment, open);
  // way is what will be sent to pay with. While it is missing, the review button stays disabled
  // and pay sends nothing.
  const { methods, method, way } = choice;
  const { liveActions } = order;
  // A payment in doubt locks the form just as a running step does: methods, number, review and
  // confirmation all wait until the order has been read again.
  const busy = open.busy || open.isPaymentUnclear;
  // One text for the heading, the question and its button, so that they cannot differ: "945000.00"
  // reads "UGX 945,000" in all of them.
  const amount = formatMoneyText(total);

  const pay = async () => {
    // The order goes along as the user saw it, because the request carries its version and total.
    // Awaiting the step keeps the question, with its busy mark, on screen until the step has
    // ended.
    if (way) await open.pay(order, way);
    // Whatever became of this payment, the user must review the next one anew.
    choice.review(false);
  };

  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{liveActions ? 'Pay for this order' : 'Simulate a payment'}</ThemedText>
      <ThemedText variant="title" accessibilityRole="text">
        {amount}
      </ThemedText>
      <ThemedText>Choose how to pay</ThemedText>
      {methods.length === 0 && <ThemedText>No payment method is available. Refresh before paying.</ThemedText>}
      <Stack gap={2}>
        {methods.map((one) => (
          <PaymentMethodChoice
            key={one}
            method={one}
            label={one === 'CARD' && !liveActions ? 'Test card' : undefined}
            selected={one === method}
            disabled={busy}
            onPress={() => choice.choose(one)}
          />
        ))}
      </Stack>
      {choice.isCard && (
        <Stack gap={2}>
          {(['VISA', 'MASTERCARD'] as const).map((brand) => (
            <PaymentMethodChoice
              key={brand}
              method={brand}
              selected={brand === choice.brand}
              disabled={busy}
              onPress={() => choice.chooseBrand(brand)}
            />
          ))}
        </Stack>
      )}
      {method && !choice.isCard && (
        <TextInput
          label="Mobile Money number"
          keyboardType="phone-pad"
          value={choice.number}
          {...payingNumberNotes(choice.number, method)}
          onChangeText={choice.typeNumber}
          editable={!busy}
        />
      )}
      {choice.isReviewed ? (
        <Question
          plain
          title={
            liveActions
              ? `Pay ${amount} for this order?`
              : `Simulate payment of ${amount}? No real money will be collected.`
          }
          yes={`${liveActions ? 'Pay' : 'Confirm test payment of'} ${amount}`}
          no="Go back"
          disabled={busy}
          busy={open.running === 'pay'}
          onYes={() => void pay()}
          onNo={() => choice.review(false)}
        />
      ) : (
        <Button block disabled={busy || !way} onPress={() => choice.review(true)}>
          Review payment
        </Button>
      )}
    </Stack>
  );
}
