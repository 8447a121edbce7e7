import { withTimeLimit } from '@marevo/device';
import { isOnline, useNetworkStatus, warnIfLeftDuring } from '@marevo/ui';
import { readNow, readResult, type SessionGuard } from '@marevo/ui/client';
import { isDefiniteRefusal, paymentWork } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { captureSessionGuard } from '../api/clientSession';
import { forbiddenText } from '../api/serverMessage';
import { useOrderWork } from '../cart/useOrderWork';
import { useWhileShown } from '../navigation/useWhileShown';
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { READ_AHEAD_MS } from '../shared/readAhead';
import { orderPaymentQuery, PAYMENT_POLL_MS } from './orderPaymentQuery';
import { isPaymentOver } from './orderPaymentStates';
import { PayingContext } from './PayingContext';
import { PaymentStop, type PaymentTexts, STOPS, UnreadPayment } from './paymentNotices';

export interface GuardedPaymentOptions {
  texts: PaymentTexts;
  /** The payment is followed as long as this returns true. */
  isWaiting: (summary: OrderPaymentSummary) => boolean;
}

/** How long a tap waits at most for another read of the payment, after one has failed. */
const SECOND_READ_MS = 5000;

type IsShown = (now: OrderPaymentSummary) => boolean;

/** Calls `noteTaken` once the server has taken a payment, or what `isShown` looks for, before the summary shows it. */
type Action = (
  fresh: OrderPaymentSummary,
  isSameSession: SessionGuard,
  noteTaken: (isShown?: IsShown) => void,
) => Promise<unknown>;

/** The payment of an order as it was last read, with `run` and `act`, through which every action on it goes. */
export function useGuardedPayment(orderId: string, { texts, isWaiting }: GuardedPaymentOptions) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const query = orderPaymentQuery(orderId);
  const work = paymentWork(orderId);
  const {
    data,
    error: readError,
    isError,
    isFetching,
  } = useQuery({
    ...query,
    staleTime: READ_AHEAD_MS,
    refetchInterval: ({ state: { data, status, error } }) => {
      if (!data) return false;
      // After a failed read, the order may have been paid since the last summary.
      const isUnknown = status === 'error' && !isDefiniteRefusal(error);
      if (isUnknown || isWaiting(data)) return PAYMENT_POLL_MS;
      // A payment in doubt may show by itself.
      const isInDoubt = status === 'success' && work.getView().isUnclear && !isPaymentOver(data);
      return isInDoubt && 3 * PAYMENT_POLL_MS;
    },
    enabled: useWhileShown(),
  });
  const { running, isUnclear, isTaken, triesBefore } = useSyncExternalStore(work.subscribe, work.getView);
  const [problem, setProblem] = useState<{ text: string; isCheck: boolean; wantsCheck: boolean }>();

  const waiting = data !== undefined && isWaiting(data);
  const { isHeld = false } = useContext(PayingContext);
  // After a failed read, a check need not wait for the next read, which may take long to fail, too.
  const canCheck = online && running === undefined && (!isFetching || isError || isUnclear);

  const [opened, setOpened] = useState(data);
  if (data && !opened) setOpened(data);

  // The tries to pay as they were when an answer was lost or, for a user who has come back since, as they were first read
  // here. A later read that finds no other try keeps the same list, whatever else has changed.
  const tries = data?.attempts;
  const [beforeLoss, setBeforeLoss] = useState(tries);
  if ((!isUnclear || !beforeLoss) && beforeLoss !== tries) setBeforeLoss(tries);

  const refreshOrder = useCallback(
    () =>
      Promise.all([['order-detail', orderId], ['orders']].map((queryKey) => queries.invalidateQueries({ queryKey }))),
    [queries, orderId],
  );

  // When a payment that was followed here has ended, whatever else is on screen reads the order again, and the notice
  // from the time of waiting goes.
  const stage = data && (data.paid ? 'paid' : waiting ? 'waiting' : 'open');
  const lastStage = useRef(stage);
  useEffect(() => {
    if (lastStage.current && stage !== lastStage.current && stage !== 'waiting') {
      setProblem(undefined);
      void refreshOrder();
    }
    // It was unclear whether a payment had arrived. Now the server shows one that was not there before.
    const { running, isUnclear } = work.getView();
    if (isUnclear && !running && stage === 'waiting' && lastStage.current === 'open') {
      setProblem(undefined);
      work.noteChecked();
    }
    lastStage.current = stage;
  }, [stage, refreshOrder, work]);

  // The payment in doubt is found once the summary shows one more try to pay than before it. If its answer was lost, that
  // may be somebody else's try, unless the server takes no other beside it.
  const isItsOwn = isTaken || (waiting && !data.can_change_method);
  const isListed = triesBefore !== undefined && tries !== undefined && tries.length > triesBefore;
  const isFound = isUnclear && !running && isItsOwn && isListed;
  useEffect(() => {
    if (!isFound) return;
    setProblem(undefined);
    work.noteChecked();
  }, [isFound, work]);

  // Once the order is paid or closed, the cart need not lead to it any more.
  const { work: orders } = useOrderWork();
  const isOver = data !== undefined && isPaymentOver(data);
  const isPaid = data?.paid === true;
  useEffect(() => {
    if (isOver) orders.settle(orderId, isPaid);
  }, [isOver, isPaid, orders, orderId]);

  const textOf = (name: string, error: unknown) => {
    if (error instanceof PaymentStop) return error.message;
    const isCheck = name === 'check';
    const refused = forbiddenText(error) ?? (isDefiniteRefusal(error) && texts.refused(error, isCheck));
    return refused || (isCheck ? texts.notChecked : texts.unconfirmed);
  };

  /** Runs one action at a time. What goes wrong is told as a notice, and the order on screen is read again. */
  const run = (name: string, action: (isSameSession: SessionGuard) => Promise<unknown>) =>
    work.run(name, async () => {
      if (!isOnline()) return;
      setProblem(undefined);
      const isSameSession = captureSessionGuard();
      try {
        await action(isSameSession);
      } catch (error) {
        const isCheck = name === 'check';
        const wantsCheck = isCheck || error instanceof UnreadPayment;
        if (isSameSession()) setProblem({ text: textOf(name, error), isCheck, wantsCheck });
      }
      if (isSameSession()) await refreshOrder();
    });

  /**
   * Runs an action that depends on the payment's state: the payment is read first, as the summary on screen may be old.
   * After a failure the payment is read again, and `isDone` tells whether the action went through all the same.
   */
  const act = (name: string, action: Action, isDone = () => false) =>
    run(name, async (isSameSession) => {
      const read = () => readNow(queries, query);
      const fresh = await warnIfLeftDuring(read()).catch(async (error: unknown) => {
        if (isDefiniteRefusal(error)) throw new PaymentStop(forbiddenText(error) ?? STOPS.notRead);
        // This tap sends nothing any more. If the payment can be read now, the next tap may.
        const isRead = isSameSession() && (await withTimeLimit(read, SECOND_READ_MS).catch(() => undefined));
        throw isRead ? new PaymentStop(STOPS.notRead) : new UnreadPayment(STOPS.notRead);
      });
      // One more attempt is proof enough: the new payment may have failed at once, or an earlier one may still wait.
      const showsPayment: IsShown = (now) =>
        now.paid || (isWaiting(now) && !isWaiting(fresh)) || now.attempts.length > fresh.attempts.length;
      let isShown: IsShown | undefined;
      const noteTaken = (shows = showsPayment) => {
        isShown = shows;
      };
      const readAgain = async () => {
        // Whoever has left the shop may come back before the payment shows, and must not pay again.
        if (!isSameSession()) return isShown === showsPayment ? work.noteSent(fresh.attempts.length) : undefined;
        if (!isShown) return queries.invalidateQueries({ queryKey: query.queryKey });
        const isKnown = await readResult(queries, query, isShown).then(
          ({ shows }) => shows,
          () => false,
        );
        // Only a payment is noted: a link that does not show yet has taken no money.
        if (!isKnown && isShown === showsPayment) work.noteSent(fresh.attempts.length);
      };
      try {
        if (isSameSession()) await action(fresh, isSameSession, noteTaken);
      } catch (error) {
        await readAgain();
        if (!isDone()) throw error;
        return;
      }
      await readAgain();
    });

  // While a payment is read for the first time, nobody knows yet whether there is anything to tell.
  const told = problem?.text ?? (isUnclear && data ? texts.unconfirmed : undefined);
  const notice = data?.paid ? undefined : told;
  const wantsCheck = isUnclear || problem?.wantsCheck === true;
  const endOfRights = forbiddenText(readError);

  return {
    summary: data,
    /** Whether anything has changed since the page was opened. */
    isNews: data !== opened,
    online,
    readFailed: isError,
    /** The failed read in words, unless the notice says the same. */
    readProblem: isError && (!endOfRights || endOfRights !== notice) ? (endOfRights ?? texts.notRead) : undefined,
    running,
    waiting,
    canCheck,
    /**
     * Nothing but a check can be done now: something is on its way, the order can't be paid yet, or nobody knows how
     * the payment stands.
     */
    locked: !canCheck || isError || isHeld,
    isUnclear,
    /**
     * The answer of a payment was lost, and no news of it was read since: the summary can't tell whether money was
     * taken. That the order was closed is news, too.
     */
    isOutdated: isUnclear && !waiting && !isOver && beforeLoss === tries,
    /** What became of a check, or that one is needed. It stands below the "Check payment" button. */
    checkNotice: wantsCheck ? notice : undefined,
    /** Whether the notice answers a check: the user may be elsewhere on the page by then. */
    isCheckAnswered: problem?.isCheck === true,
    /** Why anything else went wrong. It stands below the ways to pay, and moves none of them. */
    notice: wantsCheck ? undefined : notice,
    work,
    run,
    act,
  };
}
