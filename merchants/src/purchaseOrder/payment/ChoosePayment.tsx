/*
 * Lets the buyer pick a payment method, then asks once more with the amount and payer before
 * anything is sent. The choice, the number and the review all live in the payment object; this
 * component only draws them and passes taps back. "Review payment" and "Yes" both depend on
 * canPay, and choosing or typing again withdraws the question.
 */
import {
  Button,
  CARD_BRAND_LABEL,
  CARD_PAY_HINT,
  InlineAlert,
  IntoView,
  isCardBrand,
  PaymentMethodChoice,
  payingNumberNotes,
  Stack,
  TextInput,
  ThemedText,
  useBackCloses,
} from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { moneyText } from '../../records/moneyText';
import { ReadFailed } from '../../shared/ReadFailed';
import type { BuyerPayment } from './useBuyerPayment';

/** The ways to pay an order, and the question that names amount and payer before any money moves. */
export function ChoosePayment({ payment }: { payment: BuyerPayment }) {
  // offered and isAboveLimit rest on one comparison. With a total of 500000 and a payment_limit of
  // 400000, the mobile networks drop out and the alert points to cards; a total equal to the limit
  // still allows mobile money.
  const { order, methods, offered, isAboveLimit, busy, chosen, choose, canPay, isReviewed, reviewPayment } = payment;
  const total = moneyText(order.total);
  // isReviewed alone is not enough: the review remembers the picked method even after it is no
  // longer offered, while chosen then becomes undefined. A new total or version ends the review by
  // itself.
  const isAsked = isReviewed && chosen !== undefined;
  // Going back withdraws the question, as "Go back" does. The handler is handed over only while
  // this screen has the focus and the question is open.
  useBackCloses(useIsFocused() && isAsked && (() => reviewPayment(false)));
  return (
    <>
      <ThemedText variant="subheading">How will you pay?</ThemedText>
      {isAboveLimit && (
        <InlineAlert>{`Mobile money pays up to ${moneyText(order.payment_limit)}. Choose a card for this order.`}</InlineAlert>
      )}
      {methods.isFetching && !methods.data && <ThemedText tone="muted">Checking payment methods…</ThemedText>}
      {methods.isError && <ReadFailed compact query={methods} />}
      {methods.isSuccess && offered.length === 0 && (
        <InlineAlert tone="warning">No payment method is available for this order right now.</InlineAlert>
      )}
      <Stack gap={2}>
        {offered.map((method) => (
          <PaymentMethodChoice
            key={method}
            method={method}
            selected={method === chosen}
            disabled={busy}
            onPress={() => choose(method)}
          />
        ))}
      </Stack>
      {payment.asksNumber && (
        <TextInput
          label="Mobile Money number"
          keyboardType="phone-pad"
          value={payment.number}
          {...payingNumberNotes(payment.number, chosen)}
          onChangeText={payment.typeNumber}
        />
      )}
      {chosen && isCardBrand(chosen) && <ThemedText tone="muted">{CARD_PAY_HINT}</ThemedText>}
      {isAsked ? (
        <IntoView>
          <Stack gap={3}>
            <ThemedText variant="subheading">
              {`Pay ${total} with ${isCardBrand(chosen) ? CARD_BRAND_LABEL[chosen] : `${chosen} · ${payment.payer}`}?`}
            </ThemedText>
            {payment.networkHint && <ThemedText>{payment.networkHint}</ThemedText>}
            <Button block size="lg" disabled={!canPay} onPress={() => void payment.pay()}>
              {`Yes, pay ${total}`}
            </Button>
            <Button block variant="secondary" onPress={() => reviewPayment(false)}>
              Go back
            </Button>
          </Stack>
        </IntoView>
      ) : (
        <Button block size="lg" disabled={!canPay} onPress={() => reviewPayment(true)}>
          Review payment
        </Button>
      )}
    </>
  );
}
