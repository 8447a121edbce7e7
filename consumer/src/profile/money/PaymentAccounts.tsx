import { Button, Card, FinancialAccounts, InlineAlert, Screen, Stack, ThemedText } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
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
import { accountKey } from '../../api/clientSession';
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
  const [apis] = useState(() => ({
    payment: { ...PAYMENT, owner: accountKey('payment numbers') },
    payout: { ...PAYOUT, owner: accountKey('payout accounts') },
  }));
  const isInFront = useIsFocused();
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
        <FinancialAccounts api={apis.payment} mode="payment" providers={isError ? [] : (data ?? [])} />
      </Card>
      <Card>
        <Stack gap={3}>
          <ThemedText>
            Money from things you sold and friends you invited waits under "Referral history". Withdraw it there, or
            change where it goes.
          </ThemedText>
          <Button variant="secondary" size="sm" onPress={() => navigation.navigate('InviteFriends')}>
            Referral history
          </Button>
          <FinancialAccounts api={apis.payout} mode="payout" isInFront={isInFront} />
        </Stack>
      </Card>
    </Screen>
  );
}
