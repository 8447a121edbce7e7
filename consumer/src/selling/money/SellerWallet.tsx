/*
 * Picks one of two wallets by whether the session is an assisted one, and ties each to the
 * earnings query. Both wrap their requests so that the earnings are read again after a withdrawal
 * was tried. The customer's own wallet also checks, around each request, that the session is still
 * the one it was opened in.
 */
import { InviteEarnWallet, type PayoutApi, RequestPayoutCard, SessionChangedError } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { type ComponentProps, useMemo, useState } from 'react';
import { apiFetch } from '../../api/apiFetch';
import { getAssistedPayouts, requestAssistedPayout } from '../../api/calls/sellerSales';
import { captureSessionGuard, isAssistedCommerce } from '../../api/clientSession';
import { useServedCustomer } from '../../session/useServedCustomer';
import { earningsQuery } from '../sales/earningsQuery';

/** Where the seller's money can be withdrawn: by the agent for the customer, or by the customer alone. */
export const SellerWallet = () => (isAssistedCommerce() ? <AssistedWallet /> : <OwnWallet />);

function AssistedWallet() {
  const customer = useServedCustomer();
  const queries = useQueryClient();
  // Stays the same object until the customer changes. The refresh sits in finally, so it runs
  // after a failed request too, whose effect on the money may be unclear.
  const payouts = useMemo<PayoutApi>(
    () => ({
      wallet: `seller ${customer}`,
      noAccount:
        'Marevo has no number to send this money to. The customer adds one in their own Marevo app: "More", "Referral history".',
      get: getAssistedPayouts,
      // The page shows the same money above the wallet, so it is read again.
      request: (...withdrawal) =>
        requestAssistedPayout(...withdrawal).finally(
          () => void queries.invalidateQueries({ queryKey: earningsQuery.queryKey }),
        ),
    }),
    [customer, queries],
  );
  return <RequestPayoutCard api={payouts} testID="seller-wallet" />;
}

type Request = ComponentProps<typeof InviteEarnWallet>['apiFetch'];

function OwnWallet() {
  const customer = useServedCustomer();
  const queries = useQueryClient();
  // The function is passed uncalled, so React runs it once, at the first render. Later renders
  // keep that guard and do not adopt a newer session.
  const [isSameSession] = useState(captureSessionGuard);
  const request = useMemo<Request>(() => {
    const requireSession = () => {
      if (!isSameSession()) throw new SessionChangedError('Your session has ended. Sign in again.');
    };
    return async (path, options) => {
      // Before the request this stops it from going out under another session. The second check,
      // after the answer, keeps that answer from the wallet if the session changed meanwhile.
      requireSession();
      try {
        const answer = await apiFetch(path, options);
        requireSession();
        return answer;
      } finally {
        // A request without a method counts as a read and leaves the earnings alone.
        const hasWritten = options?.method !== undefined;
        if (hasWritten && isSameSession()) void queries.invalidateQueries({ queryKey: earningsQuery.queryKey });
      }
    };
  }, [queries, isSameSession]);
  return <InviteEarnWallet apiFetch={request} base="/invite-earn/consumer" owner={customer} testID="seller-wallet" />;
}
