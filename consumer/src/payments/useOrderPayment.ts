import { type CardBrand, isOnline, openCardCheckout, useNetworkStatus } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import {
  cancelPaymentRequest,
  checkOrderPayment,
  createPaymentRequest,
  payOrder,
  payOrderByCard,
  resumeOrderCard,
} from '../api/calls/orderPayment';
import { captureSessionGuard, type SessionGuard } from '../api/clientSession';
import { isSummaryOf, orderPaymentQuery, PAYMENT_POLL_MS } from './orderPaymentQuery';
import type { OrderPaymentSummary } from './orderPaymentSummary';
import { paymentWork } from './PaymentWork';
import { PaymentStop, type PaymentTexts, STOPS } from './paymentNotices';

interface WantedPayment {
  /** The amount that the user saw. */
  amount: string;
  /** Whether the order, as it stands now, takes this payment. */
  mayPay: (fresh: OrderPaymentSummary) => boolean;
  /** Whether the way to pay is still offered. */
  isOffered?: (fresh: OrderPaymentSummary) => Promise<boolean>;
  by: { card: CardBrand } | { provider?: string; msisdn?: string };
  /** All is as the user saw it, and the payment goes out. */
  onStart?: () => void;
  /** The server has taken it. */
  onSent?: () => void;
}

interface Options {
  texts: PaymentTexts;
  /** The payment is followed as long as this holds. */
  isWaiting: (summary: OrderPaymentSummary) => boolean;
}

type Action = (fresh: OrderPaymentSummary, isSameSession: SessionGuard) => Promise<unknown>;

/** The payment of an order, and all that can be done about it. No action trusts the summary on screen. */
export function useOrderPayment(orderId: string, { texts, isWaiting }: Options) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const query = orderPaymentQuery(orderId);
  const { data, isError, isFetching } = useQuery({
    ...query,
    refetchInterval: ({ state }) => (online && state.data && isWaiting(state.data) ? PAYMENT_POLL_MS : false),
  });
  const work = paymentWork(orderId);
  const { running, isUnclear } = useSyncExternalStore(work.subscribe, work.getView);
  const [notice, setNotice] = useState<string>();

  const textOf = (error: unknown, otherwise: string) => {
    if (error instanceof PaymentStop) return error.message;
    return texts.tellsRefusals && isDefiniteRefusal(error) ? (error as Error).message : otherwise;
  };

  const run = (name: string, failure: string, action: (isSameSession: SessionGuard) => Promise<unknown>) =>
    work.run(name, async () => {
      if (!isOnline()) return;
      setNotice(undefined);
      const isSameSession = captureSessionGuard();
      try {
        await action(isSameSession);
      } catch (error) {
        if (isSameSession()) setNotice(textOf(error, failure));
      }
      if (!isSameSession()) return;
      const changed = [['order-detail', orderId], ['orders']];
      // The answer of a check is the newest summary there is.
      if (name !== 'check') changed.push([...query.queryKey]);
      await Promise.all(changed.map((queryKey) => queries.invalidateQueries({ queryKey })));
    });

  const act = (name: string, action: Action) =>
    run(name, texts.unconfirmed, async (isSameSession) => {
      const fresh = await queries.fetchQuery({ ...query, staleTime: 0 }).catch(() => {
        throw new PaymentStop(STOPS.notRead);
      });
      if (isSameSession()) await action(fresh, isSameSession);
    });

  return {
    summary: data,
    online,
    readFailed: isError,
    reading: isFetching,
    running,
    isUnclear,
    notice: notice ?? (isUnclear ? texts.unconfirmed : undefined),
    act,

    pay: ({ amount, mayPay, isOffered, by, onStart, onSent }: WantedPayment) =>
      act('pay', async (fresh, isSameSession) => {
        if (fresh.paid || work.getView().isUnclear || !mayPay(fresh)) throw new PaymentStop(STOPS.notNow);
        if (fresh.amount_due !== amount) throw new PaymentStop(STOPS.amountChanged);
        const offered = !isOffered || (await isOffered(fresh));
        if (!isSameSession()) return;
        if (!offered) throw new PaymentStop(STOPS.methodGone);
        onStart?.();
        const page = await work.pay(async () => {
          if ('card' in by) return payOrderByCard(orderId, by.card, amount);
          await payOrder(orderId, { amount, ...by });
          return null;
        });
        if (!isSameSession()) return;
        onSent?.();
        if (!('card' in by)) return;
        if (!page?.checkout_url) throw new PaymentStop(texts.noCardPage);
        if (!(await openCardCheckout(page.checkout_url))) throw new PaymentStop(texts.cardPageNotOpened);
      }),

    continueCard: () =>
      act('continueCard', async (fresh, isSameSession) => {
        if (fresh.paid || !isWaiting(fresh)) return;
        const page = await resumeOrderCard(orderId);
        if (isSameSession() && !(await openCardCheckout(page?.checkout_url))) throw new PaymentStop(texts.cardPageGone);
      }),

    check: () =>
      run('check', texts.notChecked, async (isSameSession) => {
        const answer = await checkOrderPayment(orderId);
        if (!isSameSession() || !isSummaryOf(orderId, answer)) return;
        // A read that began earlier must not bring back what it saw.
        await queries.cancelQueries({ queryKey: query.queryKey });
        queries.setQueryData(query.queryKey, answer);
        work.noteChecked();
      }),

    createLink: (keep: (link: { path: string; payment_request_id: string }) => void) =>
      act('createLink', async (fresh, isSameSession) => {
        if (fresh.paid || !fresh.can_pay) return;
        const link = await createPaymentRequest(orderId);
        if (isSameSession()) keep(link);
      }),

    cancelLink: (forget: () => void) =>
      act('cancelLink', async (_, isSameSession) => {
        await cancelPaymentRequest(orderId);
        if (isSameSession()) forget();
      }),
  };
}
