import { openCardCheckout } from '@marevo/ui';
import { arrivedAnyway, isDefiniteRefusal, isOutcomeUnclear, requestKey } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { ignoreFailure } from '../../../api/call';
import { getDealCheckout, getDealPayment, payDeal } from '../../../api/calls/assetDeals';
import { useIsInFront } from '../../../navigation/useIsInFront';
import type { AssetDealPayment } from '../../../records/assets/AssetDeal';
import { motorPaymentLabel } from '../../dealWords/dealPayment';
import type { Deal } from '../useDeal';
import { forgetSentPayment, isPaymentKnown, keepSentPayment, readSentPayment, type SentPayment } from './sentPayment';

const CHANGED = 'Payment details changed. Review the current price and method.';
const NO_PAGE = 'Card page is unavailable. Check payment status or ask Marevo for help.';

const toDo = (text: string) => ({ tone: 'warning' as const, text });

/** What became of a payment that went out. Only a confirmed one leaves nothing to wait for. */
const told = (state?: string) => {
  const text = motorPaymentLabel(state);
  return state === 'CAPTURED' ? { tone: 'success' as const, text } : toDo(text);
};

const isAtProvider = ({ state }: AssetDealPayment) => state === 'PENDING' || state === 'REQUIRES_ACTION';

/** How the buyer has chosen to pay. */
export interface ChosenWay {
  rail: string;
  msisdn?: string;
}

/**
 * Pays the agreed price, once. The phone keeps a payment that went out until the server shows it. Until then the buyer
 * can only check it, and then send the same one again: the server takes it once, however often it arrives.
 */
export function useDealPayment(deal: Deal) {
  const { account, dealId, kind, work, offer, record, run, busy } = deal;
  const isInFront = useIsInFront();

  const memory = useQuery({
    queryKey: ['deal-payment-sent', account, dealId],
    queryFn: async () => {
      const payment = await readSentPayment(account, dealId);
      // The app may have been closed before the answer came.
      if (payment) work.noteSent();
      return payment;
    },
    networkMode: 'always',
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  const { data: kept, refetch } = memory;
  const sent = kept && !isPaymentKnown(kept, record) ? kept : undefined;

  /** Called when the payment can't arrive any more, or the server shows it. */
  const forget = useCallback(async () => {
    work.noteChecked();
    // A payment that can't be removed now is looked at again the next time.
    await forgetSentPayment(account, dealId).catch(() => undefined);
  }, [work, account, dealId]);

  const isOver = !!kept && !sent && !busy;
  useEffect(() => {
    if (isOver) ignoreFailure(() => forget().then(() => refetch()));
  }, [isOver, forget, refetch]);

  /** Sends a payment, and follows it to the card page if it has one. */
  const send = async (payment: SentPayment, isRetry: boolean) => {
    try {
      const answer = await work.pay(() => payDeal(dealId, payment.body));
      if (['FAILED', 'CANCELLED', 'EXPIRED'].includes(answer.state)) await forget();
      const hasPage = isAtProvider(answer) && answer.checkoutUrl && isInFront();
      const isMissed = hasPage && !(await openCardCheckout(answer.checkoutUrl));
      return isMissed ? toDo('Open the secure card page below.') : told(answer.state);
    } catch (error) {
      // On a retry, 401 and 403 only say that this agent may pay no more, and nothing of the earlier try.
      const isRefused = isRetry ? isDefiniteRefusal(error, [401, 403]) : !isOutcomeUnclear(error);
      if (isRefused) await forget();
      const arrived = await arrivedAnyway(error, async () => {
        const now = (await getDealCheckout(dealId))[kind.record];
        return !!now && isPaymentKnown(payment, now) && now.latestPayment;
      });
      return told(arrived?.state);
    } finally {
      await refetch();
    }
  };

  return {
    /** The payment that went out and that the server has not shown yet. */
    sent,
    /** What this phone keeps of an earlier payment. Until it has been read, nobody can pay. */
    memory,

    pay: (way: ChosenWay) =>
      run('pay', async ({ offer: fresh, record: now, isAsShown }) => {
        const isAsSeen =
          isAsShown &&
          now.canPay &&
          now.version === record.version &&
          fresh.agreedPrice === offer.agreedPrice &&
          fresh.currency === offer.currency &&
          fresh.payInApp?.methods.includes(way.rail);
        if (!isAsSeen || sent) throw new Error(CHANGED);
        const body = {
          ...way,
          confirm: true as const,
          idempotency_key: requestKey('', 10),
          expected_amount: fresh.agreedPrice,
          expected_currency: fresh.currency,
          expected_version: now.version,
        };
        const payment = { body, after: now.latestPayment?.id ?? null };
        await keepSentPayment(account, dealId, payment);
        return send(payment, false);
      }),

    payAgain: () =>
      run('pay', async ({ record: now }) => {
        if (!sent || isPaymentKnown(sent, now)) return undefined;
        return send(sent, true);
      }),

    check: () =>
      run('check', async () => {
        work.noteChecked();
        return undefined;
      }),

    /** Goes back to the page of a card payment that was begun. */
    reopen: () =>
      run('card', async ({ record: { latestPayment } }) => {
        if (latestPayment?.rail !== 'CARD' || !isAtProvider(latestPayment)) {
          throw new Error('There is no open card payment.');
        }
        const page = await getDealPayment(dealId, latestPayment.id);
        if (!isInFront()) return undefined;
        return isAtProvider(page) && (await openCardCheckout(page.checkoutUrl)) ? undefined : toDo(NO_PAGE);
      }),
  };
}

export type DealPayment = ReturnType<typeof useDealPayment>;
