import { withTimeLimit } from '@marevo/device';
import { isOnline, useNetworkStatus, warnIfLeftDuring } from '@marevo/ui';
import { readNow, readResult, type SessionGuard } from '@marevo/ui/client';
import { isDefiniteRefusal, paymentWork } from '@marevo/ui/writes';
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { captureSessionGuard } from '../api/clientSession';
import { forbiddenText } from '../api/serverMessage';
import { useOrderWork } from '../cart/placed/useOrderWork';
import { useWhileShown } from '../navigation/useWhileShown';
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { READ_AHEAD_MS } from '../shared/readAhead';
import { orderPaymentQuery, PAYMENT_POLL_MS } from './orderPaymentQuery';
import { isPaymentOver } from './orderPaymentStates';
import { PayingContext } from './PayingContext';
import { PaymentStop, type PaymentTexts, problemText, STOPS, UnreadPayment } from './paymentNotices';
import { paymentStage, showsSentPayment } from './paymentStage';

export interface GuardedPaymentOptions {
  texts: PaymentTexts;
  /** The payment is followed as long as this returns true. */
  isWaiting: (summary: OrderPaymentSummary) => boolean;
}

/** How long a tap waits at most for another read of the payment, after one has failed. */
const SECOND_READ_MS = 5000;

/** Whatever else is on screen shows the order as it was. */
const refreshOrder = (queries: QueryClient, orderId: string) =>
  Promise.all([['order-detail', orderId], ['orders']].map((queryKey) => queries.invalidateQueries({ queryKey })));

type IsShown = (now: OrderPaymentSummary) => boolean;

/**
 * Calls `noteTaken` once the server has taken what was sent, before the summary shows it: a payment or, with `isShown`,
 * what that looks for.
 */
type Action = (
  fresh: OrderPaymentSummary,
  isSameSession: SessionGuard,
  noteTaken: (isShown?: IsShown) => void,
) => Promise<unknown>;

/**
 * The payment of an order as it was last read, with `run` and `act`, through which every action on it goes. A payment
 * whose outcome is not known is in doubt (`isUnclear`): no other may begin until a read shows it, or a check has told
 * what became of it.
 */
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
      const stage = paymentStage(data, isWaiting);
      // After a failed read, the order may have been paid since the last summary.
      const isUnknown = status === 'error' && !isDefiniteRefusal(error);
      if (isUnknown || stage === 'waiting') return PAYMENT_POLL_MS;
      // A payment in doubt may show by itself.
      const isInDoubt = status === 'success' && stage === 'open' && work.getView().isUnclear;
      return isInDoubt && 3 * PAYMENT_POLL_MS;
    },
    enabled: useWhileShown(),
  });
  const { running, isUnclear, isTaken, triesBefore } = useSyncExternalStore(work.subscribe, work.getView);
  const [problem, setProblem] = useState<{ text: string; isCheck: boolean; wantsCheck: boolean }>();
  const { isHeld = false } = useContext(PayingContext);
  const { work: orders } = useOrderWork();

  const stage = data && paymentStage(data, isWaiting);
  const isOver = data !== undefined && isPaymentOver(data);
  // After a failed read, a check need not wait for the next read, which may take long to fail, too.
  const canCheck = online && running === undefined && (!isFetching || isError || isUnclear);

  const [opened, setOpened] = useState(data);
  if (data && !opened) setOpened(data);

  // The last read before a payment in doubt or, for a user who has come back since, the first one here. Later reads are
  // compared with it until the doubt ends.
  const [before, setBefore] = useState(data);
  if ((!isUnclear || !before) && before !== data) setBefore(data);
  const isShown = data && before && showsSentPayment({ now: data, before, isWaiting }, { isTaken, triesBefore });
  // While an action runs, it reads the payment itself.
  const isFound = isShown && isUnclear && !running;

  const lastStage = useRef(stage);
  useEffect(() => {
    const last = lastStage.current;
    lastStage.current = stage;
    // A payment that was followed here has ended, or somebody else has paid.
    const hasEnded = last && last !== stage && (last === 'waiting' || stage === 'paid');
    if (isFound) work.noteChecked();
    // What the notice says was true before.
    if (isFound || hasEnded) setProblem(undefined);
    if (hasEnded) void refreshOrder(queries, orderId);
    // The cart need not lead to this order any more.
    if (isOver) orders.settle(orderId, stage === 'paid');
  }, [stage, isOver, isFound, work, queries, orders, orderId]);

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
        if (isSameSession()) setProblem({ text: problemText(error, texts, isCheck), isCheck, wantsCheck });
      }
      if (isSameSession()) await refreshOrder(queries, orderId);
    });

  /** Reads the payment before anything is done about it: the summary on screen may be old. */
  const readFirst = (isSameSession: SessionGuard) => {
    const read = () => readNow(queries, query);
    return warnIfLeftDuring(read()).catch(async (error: unknown) => {
      if (isDefiniteRefusal(error)) throw new PaymentStop(forbiddenText(error) ?? STOPS.notRead);
      // This tap sends nothing any more. If the payment can be read now, the next tap may.
      const isRead = isSameSession() && (await withTimeLimit(read, SECOND_READ_MS).catch(() => undefined));
      throw isRead ? new PaymentStop(STOPS.notRead) : new UnreadPayment(STOPS.notRead);
    });
  };

  /**
   * Runs an action that depends on the payment's state, which is read before and after it. If the action has failed,
   * `isDone` then tells whether it went through all the same.
   */
  const act = (name: string, action: Action, isDone = () => false) =>
    run(name, async (isSameSession) => {
      const fresh = await readFirst(isSameSession);
      const triesBefore = fresh.attempts.length;
      // It was not paid right before, so here "paid" is enough.
      const showsPayment: IsShown = (now) =>
        now.paid || showsSentPayment({ now, before: fresh, isWaiting }, { isTaken: true, triesBefore });

      let taken: { isShown: IsShown; isPayment: boolean } | undefined;
      const noteTaken = (isShown?: IsShown) => {
        taken = { isShown: isShown ?? showsPayment, isPayment: !isShown };
      };
      const readAgain = async () => {
        if (!taken) return isSameSession() && queries.invalidateQueries({ queryKey: query.queryKey });
        const { isShown, isPayment } = taken;
        const look = async () => (await readResult(queries, query, isShown)).shows;
        const isKnown = isSameSession() && (await look().catch(() => false));
        // A payment that does not show yet must not be made again, also by a user who has left the shop and comes back.
        // Anything else, such as a link, has taken no money.
        if (isPayment && !isKnown) work.noteSent(triesBefore);
      };

      let failure: unknown;
      try {
        if (isSameSession()) await action(fresh, isSameSession, noteTaken);
      } catch (error) {
        failure = error;
      }
      await readAgain();
      if (failure && !isDone()) throw failure;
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
    waiting: stage === 'waiting',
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
    isOutdated: isUnclear && stage === 'open' && data?.attempts === before?.attempts,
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
