/*
 * Shows the seller's money as one earnings query reports it, with what can be withdrawn kept apart
 * from what is only expected. A button opens the wallet below the two cards and hides itself while
 * the wallet is open. Closing the wallet reads the earnings again, so the amounts above can catch
 * up with a withdrawal just made.
 */
import {
  Button,
  Card,
  formatUgx,
  IntoView,
  QueryState,
  Section,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useWhileShown } from '../../navigation/useWhileShown';
import { earningsQuery } from '../sales/earningsQuery';
import { SellerWallet } from './SellerWallet';

/**
 * The loose comparison catches both null and undefined. Zero is a real amount: amountOr('Not
 * available', 0) gives formatUgx(0), while null gives "Not available".
 */
const amountOr = (missing: string, amount: number | string | null | undefined) =>
  amount == null ? missing : formatUgx(amount);

/** What the sales have brought and will bring, and the way to withdraw it. */
export function MoneySection() {
  const { online } = useNetworkStatus();
  // Reads only while useWhileShown returns true.
  const earnings = useQuery({ ...earningsQuery, enabled: useWhileShown() });
  // Held outside QueryState's content, so the choice outlasts a new read of the amounts.
  const [isWithdrawing, setWithdrawing] = useState(false);
  // A missing available or held amount is shown as zero, but the amounts that go through amountOr
  // say that they are missing. The reserved fee needs a number above 0 to appear: Number(null) is
  // 0 and Number(undefined) is NaN, so neither shows the line.
  return (
    <QueryState query={earnings} skeleton="detail">
      {(money) => (
        <>
          <Card testID="seller-money-summary">
            <Stack gap={2}>
              <ThemedText variant="subheading">Available to withdraw</ThemedText>
              <Large>{formatUgx(money.available_to_withdraw ?? 0)}</Large>
              <ThemedText tone="muted">All your Marevo earnings, including referral rewards.</ThemedText>
              {!isWithdrawing && (
                <Button icon="wallet" disabled={!online || earnings.isFetching} onPress={() => setWithdrawing(true)}>
                  Withdraw money
                </Button>
              )}
              <ThemedText>{`Waiting for release: ${formatUgx(money.held ?? 0)}`}</ThemedText>
              <ThemedText>
                {`Withdrawal in progress: ${amountOr('Not available', money.account_payout_in_progress)}`}
              </ThemedText>
              {Number(money.account_payout_fees_reserved) > 0 && (
                <ThemedText>{`Reserved withdrawal fee: ${formatUgx(money.account_payout_fees_reserved ?? 0)}`}</ThemedText>
              )}
              <ThemedText>
                {`Total received in your account: ${amountOr('Not available', money.account_paid_total)}`}
              </ThemedText>
            </Stack>
          </Card>
          <Card>
            <Stack gap={2}>
              <ThemedText variant="subheading">Expected from items not yet collected</ThemedText>
              <Large>{amountOr('Not yet confirmed', money.expected_before_collection)}</Large>
              {money.expected_pending_count != null && (
                <ThemedText>{`${money.expected_pending_count} sale(s)`}</ThemedText>
              )}
              <ThemedText tone="muted">
                This is an estimate, not money you can withdraw. It may change if a sale is cancelled or returned.
              </ThemedText>
            </Stack>
          </Card>
          {isWithdrawing && (
            <IntoView>
              <Section title="Withdraw money">
                <SellerWallet />
                <Button
                  variant="secondary"
                  onPress={() => {
                    // Closing brings the withdraw button back, and the read that follows keeps it
                    // disabled through isFetching until the new amount has come.
                    setWithdrawing(false);
                    void earnings.refetch();
                  }}
                >
                  Close withdrawals
                </Button>
              </Section>
            </IntoView>
          )}
        </>
      )}
    </QueryState>
  );
}

/**
 * Takes one finished text, so an amount must be formatted before it gets here. The role "text"
 * makes it read as plain text, not as a heading.
 */
const Large = ({ children }: { children: string }) => (
  <ThemedText variant="title" accessibilityRole="text">
    {children}
  </ThemedText>
);
