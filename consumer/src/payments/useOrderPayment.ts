import { withTimeLimit } from '@marevo/device';
import { type CardBrand, openCardCheckout, phoneClock, warnIfLeftDuring } from '@marevo/ui';
import { readNow, type SessionGuard, showNow } from '@marevo/ui/client';
import { useQueryClient } from '@tanstack/react-query';
import { useContext, useState } from 'react';
import {
  cancelPaymentRequest,
  checkOrderPayment,
  createPaymentRequest,
  payOrder,
  payOrderByCard,
  resumeOrderCard,
} from '../api/calls/orderPayment';
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { isSummaryOf, orderPaymentQuery } from './orderPaymentQuery';
import { isCardBeingConfirmed, isPaymentOver } from './orderPaymentStates';
import { PayingContext } from './PayingContext';
import { PaymentStop, STOPS } from './paymentNotices';
import { type GuardedPaymentOptions, useGuardedPayment } from './useGuardedPayment';

interface WantedPayment {
  /** The amount that the user saw. */
  amount: string;
  /** Whether the order, as it stands now, takes this payment. */
  mayPay: (fresh: OrderPaymentSummary) => boolean;
  /** Whether the way to pay is still offered. */
  isOffered?: (fresh: OrderPaymentSummary) => Promise<boolean>;
  by: { card: CardBrand } | { provider?: string; msisdn?: string };
  /** Called right before the payment goes out, when all is as the user saw it. */
  onStart?: () => void;
  /** Called once the server has taken the payment. */
  onSent?: () => void;
}

/** How long a payment waits at most to learn whether its order is cancelled: that answer may be lost. */
const CANCELLED_MS = 5000;

/** The height of the part of a payment's card that says how the payment stands. */
const HEAD = 180;

/** The payment of an order, and all that can be done about it. */
export function useOrderPayment(orderId: string, options: GuardedPaymentOptions) {
  const { texts, isWaiting } = options;
  const { work, run, ...payment } = useGuardedPayment(orderId, options);
  const { act, online, readFailed, running } = payment;
  const queries = useQueryClient();
  const { isCancelledElsewhere } = useContext(PayingContext);
  const { queryKey } = orderPaymentQuery(orderId);
  /** `checkedAt` is set only if the last answer was to a check. */
  const [lastAnswer, setLastAnswer] = useState<{ count: number; checkedAt?: number }>({ count: 0 });
  const noteAnswer = (checkedAt?: number) => setLastAnswer(({ count }) => ({ count: count + 1, checkedAt }));
  /** How many payments there were before the one that was begun here. */
  const [begunAfter, setBegunAfter] = useState<number>();
  const attempts = payment.summary?.attempts.length ?? 0;
  const hasFailed = begunAfter !== undefined && running === undefined && attempts > begunAfter;
  if (begunAfter !== undefined && (payment.waiting || payment.summary?.paid || hasFailed)) {
    setBegunAfter(undefined);
    noteAnswer();
  }

  // While something runs or has gone wrong, "Checked" would contradict what is told of it.
  const isCalm = !running && online && !readFailed && !payment.notice && !payment.checkNotice;

  /** Whether the server, asked after the last action, knows of a payment. */
  const isUnderWay = () => {
    const { data, status, isInvalidated } = queries.getQueryState(queryKey) ?? {};
    return status === 'success' && !isInvalidated && data !== undefined && (data.paid || isWaiting(data));
  };

  return {
    ...payment,
    /** How often a payment that was begun here, or a check, has had an answer. */
    answers: lastAnswer.count,
    /**
     * For the `IntoView` around the card, which brings the answer into view. After a check it never draws the page back
     * up: people tap again while they wait, and another button would lie under their finger.
     */
    answerInView: { on: lastAnswer.count, reach: HEAD, comesLate: lastAnswer.checkedAt !== undefined },
    /** Tells that a check was answered, also where nothing has changed: people would tap again and again. */
    checked: isCalm && lastAnswer.checkedAt !== undefined && `Checked ${phoneClock(lastAnswer.checkedAt)}`,
    cardWaiting: isCardBeingConfirmed(payment.summary?.attempts ?? []),

    pay: ({ amount, mayPay, isOffered, by, onStart, onSent }: WantedPayment) => {
      setBegunAfter(attempts);
      let waitedBefore = true;
      // Begins now, so that the order and its payment are read at the same time.
      const cancelled = isCancelledElsewhere(queries, orderId);
      const pay = async (fresh: OrderPaymentSummary, isSameSession: SessionGuard, noteTaken: () => void) => {
        waitedBefore = isWaiting(fresh);
        if (fresh.paid || work.getView().isUnclear) throw new PaymentStop(STOPS.notNow);
        if (!mayPay(fresh)) throw new PaymentStop(isPaymentOver(fresh) ? STOPS.closed : STOPS.notNow);
        if (fresh.amount_due !== amount) throw new PaymentStop(STOPS.amountChanged);
        const inTime = withTimeLimit(() => cancelled, CANCELLED_MS).catch(() => false);
        const looks = Promise.all([!isOffered || isOffered(fresh), inTime]);
        const [offered, isCancelled] = await warnIfLeftDuring(looks);
        if (!isSameSession()) return;
        if (isCancelled) throw new PaymentStop(STOPS.cancelled);
        if (!offered) throw new PaymentStop(STOPS.methodGone);
        onStart?.();
        const page = await work.pay(async () => {
          if ('card' in by) return payOrderByCard(orderId, by.card, amount);
          await payOrder(orderId, { amount, ...by });
          return null;
        }, fresh.attempts.length);
        noteTaken();
        if (!isSameSession()) return;
        onSent?.();
        if (!('card' in by)) return;
        if (!page?.checkout_url) throw new PaymentStop(texts.noCardPage);
        if (!(await openCardCheckout(page.checkout_url))) throw new PaymentStop(texts.cardPageNotOpened);
      };
      // The answer was lost, but the server now shows a payment that was not there before: it has arrived.
      const hasArrived = () => {
        const arrived = work.getView().isUnclear && !waitedBefore && isUnderWay();
        if (arrived) work.noteChecked();
        return arrived;
      };
      return act('pay', pay, hasArrived);
    },

    continueCard: () =>
      act('continueCard', async (fresh, isSameSession) => {
        if (fresh.paid || !isWaiting(fresh)) return;
        const page = await resumeOrderCard(orderId);
        if (isSameSession() && !(await openCardCheckout(page?.checkout_url))) throw new PaymentStop(texts.cardPageGone);
      }),

    /** Has the server ask the provider. The answer is the newest summary there is. */
    check: () =>
      run('check', async (isSameSession) => {
        setBegunAfter(undefined);
        const ask = () => checkOrderPayment(orderId);
        const read = () => warnIfLeftDuring(readNow(queries, orderPaymentQuery(orderId))).catch(() => undefined);
        const known = payment.readFailed ? await read() : payment.summary;
        if (!isSameSession()) return;
        // The money may be gone although the payment seems to have failed: if this answer is lost, no other may begin.
        const mayBeGone = !known || (!isWaiting(known) && known.attempts.length > 0);
        const answer = await (mayBeGone ? work.pay(ask) : ask());
        if (!isSameSession() || !isSummaryOf(orderId, answer)) return;
        await showNow(queries, orderPaymentQuery(orderId), answer);
        noteAnswer(Date.now());
        work.noteChecked();
      }),

    createLink: (keep: (link: { path: string; payment_request_id: string }) => void) =>
      act('createLink', async (fresh, isSameSession, noteTaken) => {
        if (fresh.paid || !fresh.can_pay) return;
        const link = await createPaymentRequest(orderId);
        noteTaken((now) => now.payment_request?.payment_request_id === link.payment_request_id);
        if (isSameSession()) keep(link);
      }),

    cancelLink: (forget: () => void) =>
      act('cancelLink', async (_, isSameSession) => {
        await cancelPaymentRequest(orderId);
        if (isSameSession()) forget();
      }),
  };
}
