/*
 * Lets a seller choose a payment method, type a mobile-money number where one is needed, and hand
 * both to the caller, which makes the payment. The offered methods are fetched afresh for each
 * box, and paying is possible only with a chosen method that is among them.
 */
import {
  Button,
  CARD_PAY_HINT,
  type CardBrand,
  formatUgx,
  isCardBrand,
  isPayingNumber,
  type MobileNetwork,
  PaymentMethodChoice,
  payingNumberNotes,
  Skeleton,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { getAvailableMethods, waysToPayIn } from '../../api/calls/paymentMethods';

type FeePaymentMethod = MobileNetwork | CardBrand;

interface PayBoxProps {
  amount?: number | string | null;
  /** The number is as it was typed. A card payment has none. */
  onPay: (method: FeePaymentMethod, number: string) => void;
  /** A payment is on its way. */
  pending: boolean;
  disabled?: boolean;
  allowCard?: boolean;
}

/**
 * With a staleTime of 0, methods cached by an earlier box count as outdated at once and are
 * fetched again when a box opens.
 */
const methodsQuery = {
  queryKey: ['payment-methods-available'],
  queryFn: getAvailableMethods,
  staleTime: 0,
  retry: false,
} as const;

/** Takes the payment of one fee from a seller. The caller shows what becomes of the payment. */
export function PayBox({ amount, onPay, pending, disabled = false, allowCard = false }: PayBoxProps) {
  // MTN is selected before it is known to be offered. If it is not, no choice appears selected and
  // the pay button stays disabled until another is picked.
  const [method, setMethod] = useState<FeePaymentMethod>('MTN');
  const [number, setNumber] = useState('');
  const available = useQuery(methodsQuery);
  const { isFetching } = available;
  // Empty during a refetch too, even if older data is at hand, so nobody pays by a method that may
  // have been withdrawn. A failed fetch also leaves it empty, which brings up the button to check
  // again.
  const methods = available.isSuccess && !isFetching ? waysToPayIn(available.data, { allowCard }) : [];
  const isLocked = disabled || pending;
  const isCard = isCardBrand(method);
  // A card needs no number, so whatever was typed before switching to a card does not block the
  // payment.
  const isNumberReady = isCard || isPayingNumber(number);
  const fee = formatUgx(amount ?? 0);
  return (
    <Stack gap={3}>
      <ThemedText>{`Amount: ${fee}`}</ThemedText>
      <ThemedText variant="subheading">How do you want to pay?</ThemedText>
      {methods.map((one) => (
        <PaymentMethodChoice
          key={one}
          method={one}
          selected={one === method}
          disabled={isLocked}
          onPress={() => setMethod(one)}
        />
      ))}
      {isFetching && <Skeleton height={56} />}
      {!isFetching && methods.length === 0 && (
        <Button variant="secondary" onPress={() => void available.refetch()}>
          Check payment methods
        </Button>
      )}
      {isCard ? (
        <ThemedText tone="muted">{CARD_PAY_HINT}</ThemedText>
      ) : (
        <TextInput
          label="Mobile-money number"
          placeholder="07XXXXXXXX"
          keyboardType="phone-pad"
          value={number}
          {...payingNumberNotes(number, method)}
          onChangeText={setNumber}
          editable={!pending}
        />
      )}
      <Button
        block
        size="lg"
        testID="c2c-pay"
        loading={pending}
        disabled={disabled || !methods.includes(method) || !isNumberReady}
        onPress={() => onPay(method, number.trim())}
      >
        {`Pay ${fee}`}
      </Button>
    </Stack>
  );
}
