import {
  Button,
  IntoView,
  PaymentMethodChoice,
  payingNumberNotes,
  paymentMethodName,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { agentsHint } from '../../../payments/agentsHint';
import { ClosingButton } from '../../../shared/ClosingButton';
import type { Deal } from '../useDeal';
import type { DealPayment } from './useDealPayment';
import type { PaymentChoice } from './useDealPaymentChoice';

interface PayPanelProps {
  deal: Deal;
  payment: DealPayment;
  choice: PaymentChoice;
}

/** Asks how to pay, and once more before the payment goes out. */
export function PayPanel({ deal, payment, choice }: PayPanelProps) {
  const { kind, priceText, ready, busy, toggle } = deal;
  const { method, isReviewed } = choice;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{`Pay ${priceText}`}</ThemedText>
      <Stack gap={2}>
        {choice.methods.map((one) => (
          <PaymentMethodChoice
            key={one}
            method={one}
            selected={method === one}
            disabled={!ready}
            onPress={() => choice.choose(one)}
          />
        ))}
      </Stack>
      {choice.asksCustomer && <ThemedText>{agentsHint(method, choice.methods)}</ThemedText>}
      {choice.asksNumber && (
        <TextInput
          label="Mobile money number"
          keyboardType="phone-pad"
          value={choice.number}
          {...payingNumberNotes(choice.number, method)}
          onChangeText={choice.typeNumber}
          editable={!busy}
        />
      )}
      {isReviewed ? (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="subheading">
              {`Confirm payment of ${priceText} using ${paymentMethodName(method)}.`}
            </ThemedText>
            <ThemedText>Once a payment has begun, this deal can no longer be cancelled here.</ThemedText>
            <Button block disabled={!ready} loading={deal.running === 'pay'} onPress={() => payment.pay(choice.way)}>
              {kind.vertical === 'PROPERTY' ? 'Confirm payment' : `Pay ${priceText}`}
            </Button>
          </Stack>
        </IntoView>
      ) : (
        <Button block disabled={!choice.canReview} onPress={choice.review}>
          Review payment
        </Button>
      )}
      <ClosingButton block disabled={busy} about="payment" onPress={() => toggle('PAY')}>
        Back
      </ClosingButton>
    </Stack>
  );
}
