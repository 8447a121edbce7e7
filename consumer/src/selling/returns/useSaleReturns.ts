import { type CardBrand, type MobileNetwork, openCardCheckout, useNetworkStatus } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  checkSaleFee,
  type FeePayment,
  getReturnPin,
  getUncollectedItems,
  getUncollectedPin,
  type SellerReturn,
} from '../../api/calls/sellerReturns';
import { captureSessionGuard } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import { useIsInFront } from '../../navigation/useIsInFront';
import { KEEP_MS } from '../hub/useHubPages';
import { feeWork, hasArrived, payFee, readPayment, returnsQuery, withPayment } from './saleFees';
import { useRelisting } from './useRelisting';

/** The case of a return, or of something that was not collected. */
export type ReturnKey = `${'RETURN' | 'UNCOLLECTED'} ${string}`;

type ReturnAction = 'pay' | 'check' | 'pin';

/** The cases for which a PIN was given, also before the seller last left this screen: a new PIN ends the old one. */
const givenPins = new Set<ReturnKey>();

/**
 * What comes back to the seller, and all that can be done about it: one thing at a time. `onRelisted` is called once a
 * thing is listed again.
 */
export function useSaleReturns(onRelisted: () => void) {
  const queries = useQueryClient();
  const [isSameSession] = useState(captureSessionGuard);
  const isInFront = useIsInFront();
  const { online } = useNetworkStatus();
  const returns = useQuery(returnsQuery);
  const uncollected = useQuery({
    queryKey: ['c2c-uncollected'],
    queryFn: getUncollectedItems,
    retry: false,
    gcTime: KEEP_MS,
  });
  const { running, busy: isActing, run } = useOneAction();
  const relisting = useRelisting(returns, onRelisted);
  const busy = isActing || relisting.busy;
  const [failure, setFailure] = useState<{ of: ReturnKey; text: string }>();
  const [pin, setPin] = useState<{ of: ReturnKey; digits: string }>();
  const canAct = online && isSameSession() && !busy && !returns.isFetching && !uncollected.isFetching;

  const refresh = async () => {
    if (!isSameSession()) return;
    const keys = ['c2c-returns', 'c2c-uncollected', 'c2c-avail', 'c2c-earnings', 'c2c-listing'];
    await Promise.all(keys.map((key) => queries.invalidateQueries({ queryKey: [key] })));
  };

  const act = (of: ReturnKey, name: ReturnAction, action: () => Promise<void>) => {
    if (!canAct) return;
    void run(`${name} ${of}`, async () => {
      setFailure(undefined);
      relisting.forgetOutcome();
      try {
        await action();
      } catch (error) {
        if (isSameSession()) setFailure({ of, text: failureText(error) });
      }
    });
  };

  const goOnWith = async (caseId: string, payment: FeePayment, isTaken = payment.payment_status === 'PENDING') => {
    const { payment_status, checkout_url } = payment;
    await refresh();
    const hasPage = payment_status === 'PENDING' && checkout_url && isSameSession() && isInFront();
    const isMissed = hasPage && !(await openCardCheckout(checkout_url));
    if (!isSameSession()) return;
    const isShown = !isTaken || (await readPayment(queries, caseId).catch(() => false));
    const { queryKey } = returnsQuery;
    // What is shown is from before the payment, and would offer to pay once more.
    const held = queries.getQueryState(queryKey);
    if (isSameSession() && held && (held.isInvalidated || !isShown)) {
      queries.setQueryData(
        queryKey,
        (now) => now?.map((one) => (one.return_case_id === caseId ? withPayment(one, payment) : one)),
        { updatedAt: held.dataUpdatedAt },
      );
      await queries.invalidateQueries({ queryKey, refetchType: 'none' });
    }
    if (isMissed) throw new Error('The card page did not open.');
  };

  const showPin = (of: ReturnKey, ask: () => Promise<{ pin: string }>) => {
    if (!canAct) return;
    setPin(undefined);
    act(of, 'pin', async () => {
      const { pin: digits } = await ask();
      givenPins.add(of);
      if (isSameSession()) setPin({ of, digits });
    });
  };

  return {
    returns,
    uncollected,
    online,
    canAct,
    busy,
    isRunning: (of: ReturnKey, name: ReturnAction) => running === `${name} ${of}`,
    isRelisting: ({ return_case_id: caseId }: SellerReturn) => relisting.running === caseId,
    failureOf: (of: ReturnKey) => (failure?.of === of ? failure.text : undefined),
    relistFailureOf: ({ return_case_id: caseId }: SellerReturn) => relisting.failureOf(caseId),
    pinOf: (of: ReturnKey) => (pin?.of === of && isSameSession() ? pin.digits : undefined),
    hadPin: (of: ReturnKey) => givenPins.has(of),
    hidePin: () => setPin(undefined),
    refresh: () => {
      setPin(undefined);
      void refresh();
    },

    pay: (one: SellerReturn, method: MobileNetwork | CardBrand, msisdn: string) => {
      const caseId = one.return_case_id;
      const pay = async () => {
        const answer = await payFee(one, { method, msisdn }).catch(async (error) => {
          // The payment may have arrived although its answer was lost: the returns tell.
          await refresh();
          if (!hasArrived(caseId)) throw error;
        });
        if (answer) await goOnWith(caseId, answer, true);
      };
      // The payment goes on if the seller leaves, so that they can't send another one when they come back.
      act(`RETURN ${caseId}`, 'pay', () => feeWork(caseId).run('pay', pay));
    },

    checkPayment: ({ return_case_id: caseId }: SellerReturn) =>
      act(`RETURN ${caseId}`, 'check', async () => goOnWith(caseId, await checkSaleFee(caseId))),

    showReturnPin: (caseId: string) => showPin(`RETURN ${caseId}`, () => getReturnPin(caseId)),
    showUncollectedPin: (caseId: string) => showPin(`UNCOLLECTED ${caseId}`, () => getUncollectedPin(caseId)),

    relist: (one: SellerReturn) => {
      if (!canAct) return;
      setFailure(undefined);
      relisting.relist(one);
    },
  };
}

export type ReturnsWork = ReturnType<typeof useSaleReturns>;
