import { useMemo } from 'react';
import { Card } from '../../controls/cards/Card';
import { Stack } from '../../layout/Stack';
import { FinancialAccounts } from '../accounts/FinancialAccounts';
import { RequestPayoutCard } from '../payouts/RequestPayoutCard';
import { type InviteWalletOptions, inviteWallet } from './inviteWallet';

/** Where the money from invitations goes, and how to withdraw it. */
export function InviteEarnWallet({
  apiFetch,
  base,
  owner,
  onNews,
  testID = 'invite-earn-wallet',
}: InviteWalletOptions & { testID?: string }) {
  const { accounts, payouts } = useMemo(
    () => inviteWallet({ apiFetch, base, owner, onNews }),
    [apiFetch, base, owner, onNews],
  );
  return (
    <Stack testID={testID}>
      <Card>
        <FinancialAccounts api={accounts} mode="payout" folds />
      </Card>
      <RequestPayoutCard api={payouts} testID={`${testID}-request`} />
    </Stack>
  );
}
