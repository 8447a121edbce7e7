import {
  Button,
  formatUgx,
  InlineAlert,
  IntoView,
  isCardBrand,
  PaymentMethodChoice,
  payingNumberNotes,
  Stack,
  TapShield,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { OTHERS_CAN_PAY } from '../../texts/paymentTexts';
import { agentsHint } from '../agentsHint';
import { PayingContext } from '../PayingContext';
import type { FoodPaymentState } from './useFoodPayment';

interface WaysToPayProps {
  payment: FoodPaymentState;
  /** Whether the page around is there to pay, as the one that follows an order. */
  isPageToPay: boolean;
  onAskSomebody: () => void;
}

/** The ways to pay an order, and the button that pays it. */
export function WaysToPay({ payment, isPageToPay, onAskSomebody }: WaysToPayProps) {
  const { summary, methods, method, choose, locked, isUnclear, running, assisted, waiting, isChanging } = payment;
  const { otherNumber, setOtherNumber, cardsUnknown } = payment;
  const [showsMore, showMore] = useState(false);
  // After "Change how I pay", the button comes into view with the ways above it, even if one was chosen before.
  const [chosenBefore] = useState(isChanging ? method : null);
  const place = method ? methods.indexOf(method) + 1 : 0;
  // On the page to pay, "Pay" is in view before the choice, which then moves nothing under the finger.
  const isToChoose = isPageToPay && !method;
  const isHintShown = assisted || method !== undefined;
  const { doubt, variant } = useContext(PayingContext);
  return (
    <Stack gap={3}>
      {isChanging && waiting && (
        <InlineAlert tone="warning">
          Marevo checks the earlier payment with the provider before allowing another. A pending payment may prevent
          changing methods.
        </InlineAlert>
      )}
      {doubt}
      <ThemedText variant="subheading">Choose how to pay</ThemedText>
      {methods.map((one) => (
        <PaymentMethodChoice
          key={one}
          method={one}
          selected={one === method}
          disabled={locked || isUnclear}
          onPress={() => choose(one)}
        />
      ))}
      {methods.length === 0 && <ThemedText>No payment method confirmed. Check again.</ThemedText>}
      {/* An agent's hint is as long for every way to pay, and any other keeps its room: a choice never moves "Pay". */}
      <ThemedText tone="muted" aria-hidden={!isHintShown} style={!isHintShown && styles.unseen}>
        {hint(method, payment)}
      </ThemedText>
      {!assisted && (
        <Button
          block
          variant="secondary"
          disabled={running !== undefined}
          expanded={showsMore}
          onPress={() => showMore(!showsMore)}
        >
          {showsMore ? 'Hide other ways to pay' : 'Other ways to pay'}
        </Button>
      )}
      {!assisted && (showsMore || otherNumber !== '') && (
        <>
          <TextInput
            label="Another phone number (optional)"
            keyboardType="phone-pad"
            value={otherNumber}
            {...payingNumberNotes(otherNumber, method && isCardBrand(method) ? undefined : method)}
            onChangeText={(typed) => {
              // Whoever deletes an earlier number types another one: without the field, their own phone would be asked.
              showMore(true);
              setOtherNumber(typed);
            }}
          />
          <Button block variant="secondary" disabled={locked || isUnclear || !summary?.can_pay} onPress={onAskSomebody}>
            Ask someone else to pay
          </Button>
        </>
      )}
      {/* On a small phone, "Pay" stands below the edge. */}
      <IntoView
        on={isToChoose || method === chosenBefore ? undefined : place}
        atMost={isToChoose && !isChanging ? MOST_SCROLLED : undefined}
        forPayment
      >
        <Button block size="lg" variant={variant} disabled={!payment.canPay} onPress={() => void payment.pay()}>
          {running ? 'Checking…' : `Pay ${formatUgx(summary?.amount_due ?? 0)}`}
        </Button>
        {/* A second tap must not pay another amount than the first was for. */}
        <TapShield key={`${summary?.amount_due} ${payment.checkNotice}`} />
      </IntoView>
      {assisted && (
        <ThemedText variant="bodySmall" tone="muted">
          {OTHERS_CAN_PAY}
        </ThemedText>
      )}
      {cardsUnknown && <ThemedText tone="muted">Card availability could not be checked.</ThemedText>}
    </Stack>
  );
}

function hint(method: string | undefined, { assisted, methods, otherNumber }: FoodPaymentState): string {
  if (assisted) return agentsHint(method, methods);
  if (isCardBrand(method ?? '')) return 'Pay on the secure card page. Never enter card details in Marevo.';
  return otherNumber.trim()
    ? 'Approve the payment on the number you entered.'
    : 'Approve the request on your registered mobile money number.';
}

/** For a "Pay" that is further down, the page would scroll away from what stands above, such as a prescription. */
const MOST_SCROLLED = 260;

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
