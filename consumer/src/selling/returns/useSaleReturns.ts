import { type CardBrand, type MobileNetwork, openCardCheckout, useNetworkStatus } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getSellerListings } from '../../api/calls/sellerHub';
import {
  checkSaleFee,
  type FeePayment,
  getReturnPin,
  getUncollectedItems,
  getUncollectedPin,
  relistReturn,
  type SellerReturn,
} from '../../api/calls/sellerReturns';
import { captureSessionGuard } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { readNow } from '../../shared/readNow';
import { KEEP_MS } from '../hub/useHubPages';
import { feeWork, hasArrived, payFee, readReturns } from './saleFees';

/** The case of a return, or of something that was not collected. */
export type ReturnKey = `${'RETURN' | 'UNCOLLECTED'} ${string}`;

type ReturnAction = 'pay' | 'check' | 'pin' | 'relist';

/**
 * What comes back to the seller, and all that can be done about it: one thing at a time. `onRelisted`: a new listing
 * stands among the seller's things.
 */
export function useSaleReturns(onRelisted: () => void) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const [isSameSession] = useState(captureSessionGuard);
  const isInFront = useIsInFront();
  const { online } = useNetworkStatus();
  const returns = useQuery({ queryKey: ['c2c-returns'], queryFn: readReturns, retry: false, gcTime: KEEP_MS });
  const uncollected = useQuery({
    queryKey: ['c2c-uncollected'],
    queryFn: getUncollectedItems,
    retry: false,
    gcTime: KEEP_MS,
  });
  const { running, busy, run } = useOneAction();
  const [failure, setFailure] = useState<{ of: ReturnKey; text: string }>();
  const [pin, setPin] = useState<{ of: ReturnKey; digits: string }>();
  const canAct = online && isSameSession() && !busy && !returns.isFetching && !uncollected.isFetching;

  const refresh = async () => {
    if (!isSameSession()) return;
    const keys = ['c2c-returns', 'c2c-uncollected', 'c2c-avail', 'c2c-earnings'];
    await Promise.all(keys.map((key) => queries.invalidateQueries({ queryKey: [key] })));
  };

  const act = (of: ReturnKey, name: ReturnAction, action: () => Promise<void>) => {
    if (!canAct) return;
    void run(`${name} ${of}`, async () => {
      setFailure(undefined);
      try {
        await action();
      } catch (error) {
        if (isSameSession()) setFailure({ of, text: failureText(error) });
      }
    });
  };

  const goOnWith = async ({ payment_status, checkout_url }: FeePayment) => {
    await refresh();
    if (payment_status !== 'PENDING' || !checkout_url || !isSameSession() || !isInFront()) return;
    if (!(await openCardCheckout(checkout_url))) throw new Error('The card page did not open.');
  };

  const showPin = (of: ReturnKey, ask: () => Promise<{ pin: string }>) => {
    if (!canAct) return;
    setPin(undefined);
    act(of, 'pin', async () => {
      const { pin: digits } = await ask();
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
    failureOf: (of: ReturnKey) => (failure?.of === of ? failure.text : undefined),
    pinOf: (of: ReturnKey) => (pin?.of === of && isSameSession() ? pin.digits : undefined),
    hidePin: () => setPin(undefined),
    refresh: () => {
      setPin(undefined);
      void refresh();
    },

    pay: (one: SellerReturn, method: MobileNetwork | CardBrand, msisdn: string) => {
      const caseId = one.return_case_id;
      const pay = async () => {
        const answer = await payFee(one, { method, msisdn }).catch(async (error) => {
          // The answer may have been lost, and the payment not: the returns tell.
          await refresh();
          if (!hasArrived(caseId)) throw error;
        });
        if (answer) await goOnWith(answer);
      };
      // The payment outlives this screen: whoever comes back to it can't send another one meanwhile.
      act(`RETURN ${caseId}`, 'pay', () => feeWork(caseId).run('pay', pay));
    },

    checkPayment: ({ return_case_id: caseId }: SellerReturn) =>
      act(`RETURN ${caseId}`, 'check', async () => goOnWith(await checkSaleFee(caseId))),

    showReturnPin: (caseId: string) => showPin(`RETURN ${caseId}`, () => getReturnPin(caseId)),
    showUncollectedPin: (caseId: string) => showPin(`UNCOLLECTED ${caseId}`, () => getUncollectedPin(caseId)),

    relist: ({ return_case_id: caseId, product_name: name }: SellerReturn) =>
      act(`RETURN ${caseId}`, 'relist', async () => {
        /** The new listing, after an answer that was lost: the first draft of this name. */
        const findAgain = async () => {
          const now = (await readNow(returns.refetch)).find(({ return_case_id }) => return_case_id === caseId);
          if (now?.can_relist !== false) return undefined;
          const { listings } = await getSellerListings('ALL');
          return { listing_id: listings?.find(({ state, title }) => state === 'DRAFT' && title === name)?.listing_id };
        };
        const { listing_id: listingId } = await relistReturn(caseId).catch((error) => arrivedAnyway(error, findAgain));
        if (!isSameSession()) return;
        void queries.invalidateQueries({ queryKey: ['c2c-returns'] });
        await queries.invalidateQueries({ queryKey: ['c2c-listings'] });
        if (!isSameSession() || !isInFront()) return;
        if (listingId) navigation.navigate('SellListing', { listingId });
        onRelisted();
      }),
  };
}

export type ReturnsWork = ReturnType<typeof useSaleReturns>;
