import { Button, Card, FinancialAccounts, InlineAlert, Screen, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import {
  addPaymentMethod,
  addPayoutAccount,
  getPaymentProviders,
  listPaymentMethods,
  listPayoutAccounts,
  removePaymentMethod,
  removePayoutAccount,
  replacePaymentMethod,
  setDefaultPaymentMethod,
  setDefaultPayoutAccount,
} from '../../api/calls/paymentMethods';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';

const TEN_MINUTES = 600_000;

const PAYMENT = {
  list: listPaymentMethods,
  add: addPaymentMethod,
  setDefault: setDefaultPaymentMethod,
  remove: removePaymentMethod,
  replace: replacePaymentMethod,
};

const PAYOUT = {
  list: listPayoutAccounts,
  add: addPayoutAccount,
  setDefault: setDefaultPayoutAccount,
  remove: removePayoutAccount,
};

/** What the customer pays with, and where Marevo sends the customer's money. */
export function PaymentAccounts({ navigation }: ConsumerScreenProps<'PaymentAccounts'>) {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['payment-providers'],
    queryFn: getPaymentProviders,
    staleTime: TEN_MINUTES,
    retry: false,
  });
  return (
    <Screen
      title="Payments"
      subtitle="Pay or receive money"
      back={{ label: 'More', onPress: () => navigation.navigate('More') }}
      width="reading"
    >
      {isError && (
        <InlineAlert>
          <Stack gap={2}>
            <ThemedText variant="bodySmall">Could not check how you can pay.</ThemedText>
            <Button variant="secondary" size="sm" loading={isFetching} onPress={() => void refetch()}>
              Check again
            </Button>
          </Stack>
        </InlineAlert>
      )}
      <Card>
        <FinancialAccounts api={PAYMENT} mode="payment" providers={isError ? [] : (data ?? [])} />
      </Card>
      <Card>
        <FinancialAccounts api={PAYOUT} mode="payout" />
      </Card>
    </Screen>
  );
}
