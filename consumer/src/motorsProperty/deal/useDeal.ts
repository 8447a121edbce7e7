import { errorMessage } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { getDealCheckout } from '../../api/calls/assetDeals';
import { captureSessionGuard } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import { type AssetDealCheckout, type AssetDealRecord, isCalledOff } from '../../records/assets/AssetDeal';
import { DEAL_LISTS } from '../assetQueries';
import { type DealNow, type DealReads, useDealPaymentWork } from './useDealReads';
import { type DealWrite, type Fresh, NOT_CONFIRMED, useDealWrites } from './useDealWrites';

/** How long people may act on what was read. */
const LIVE_MS = { checkout: 30_000, deal: 45_000 };

/** The part of the page that is unfolded: one of these, or the code of a check. */
type Panel = 'PAY' | 'RECEIPT' | 'HELP' | 'WITHDRAW' | (string & {});

/** What the user is told after an action. */
interface Notice {
  tone: 'warning' | 'success' | 'alert';
  text: string;
}

type DealAction = (fresh: Fresh) => Promise<Notice | undefined>;

interface Outcome extends Notice {
  /** The deal's version after the action. Once the deal has moved on, a success is no news any more. */
  version?: AssetDealRecord['version'];
}

/**
 * What one side of a deal sees and does. Only one thing at a time is sent: nobody can cancel a deal while its payment
 * goes out, even from a page that is opened anew.
 */
export function useDeal(dealId: string, { deal: dealRead, checkout: checkoutRead }: DealReads, now: DealNow) {
  const { kind, deal, offer, record } = now;
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { account, work, running, isUnclear } = useDealPaymentWork(dealId);
  const [panel, setPanel] = useState<Panel>();
  const [outcome, setOutcome] = useState<Outcome>();
  const busy = running !== undefined;
  const { online, isLive } = checkoutRead;

  const isRead = dealRead.isSuccess && checkoutRead.isSuccess;
  const isOfOneMoment =
    deal.version === record.version &&
    deal.payment_state === offer.paymentState &&
    deal.settlement_state === offer.settlementState;
  const isFresh = ageOf(checkoutRead) < LIVE_MS.checkout && ageOf(dealRead) < LIVE_MS.deal;
  const isOver = record.closed || !!deal.closed_at || isCalledOff(deal);
  // A deal that is over is read once a minute, and nothing on it is urgent. While a read is on its way, the buttons
  // stay enabled: each action reads the checkout anew before it goes out.
  const isCurrent = isLive && isRead && isOfOneMoment && (isFresh || isOver);

  /** Reads the deal again, here and in the lists that show it. */
  const refresh = () =>
    Promise.all(
      [['motor-deal', dealId], ['motor-checkout', dealId], ...DEAL_LISTS].map((queryKey) =>
        queries.invalidateQueries({ queryKey }),
      ),
    );

  const run = (name: string, action: DealAction) =>
    void work.run(name, async () => {
      if (!isInFront()) return;
      forgetNews();
      const isSameSession = captureSessionGuard();
      const result = await perform(action, isSameSession);
      if (!isSameSession()) return;
      setOutcome(result);
      await refresh();
      setOutcome(result && { ...result, version: recordShown()?.version });
    });

  /** Sends anything but a payment. After an unclear answer, the deal is read before the next write of that name. */
  const write = <Answer>(change: DealWrite<Answer>) =>
    void work.run(change.name, async () => {
      if (!isInFront()) return;
      forgetNews();
      const text = await writes.write({
        ...change,
        // Closes only the panel of this write: once a later read shows it, the user may have opened another.
        close: () => setPanel((now) => (now === panel ? undefined : now)),
      });
      if (text) setOutcome({ tone: 'success', text, version: recordShown()?.version });
    });

  const forgetNews = () => {
    setOutcome(undefined);
    writes.forgetOutcome();
  };

  const lookNow = async (): Promise<Fresh> => {
    const fresh = await getDealCheckout(dealId);
    const freshRecord = fresh[kind.record];
    if (!freshRecord) throw new Error(NOT_CONFIRMED);
    return { offer: fresh, record: freshRecord, isAsShown: freshRecord.version === recordShown()?.version };
  };

  /** The newest answer, and not the record from when an action began: taking a photo needs time. */
  const recordShown = () => queries.getQueryData<AssetDealCheckout>(['motor-checkout', dealId])?.[kind.record];

  const writes = useDealWrites(dealId, { deal: dealRead, checkout: checkoutRead }, lookNow);

  const perform = async (action: DealAction, isSameSession: SessionGuard): Promise<Notice | undefined> => {
    try {
      const fresh = await lookNow();
      if (!isSameSession()) return undefined;
      const notice = await action(fresh);
      setPanel(undefined);
      return notice;
    } catch (error) {
      return { tone: 'alert', text: errorMessage(error, NOT_CONFIRMED) };
    }
  };

  // If deal and checkout don't fit together, somebody has moved the deal on: both are read again.
  const isBehind = isLive && isRead && !isOfOneMoment && !busy;
  const catchUp = useEffectEvent(refresh);
  useEffect(() => {
    if (isBehind) void catchUp();
  }, [isBehind]);

  const isOldNews = !!outcome && outcome.tone !== 'alert' && (outcome.version ?? record.version) !== record.version;
  return {
    ...now,
    dealId,
    account,
    work,
    isBuyer: now.role === 'BUYER',
    priceText: kind.price(offer.currency, offer.agreedPrice),
    online,
    /** Whether the last read of deal and checkout has succeeded. */
    isRead,
    isCurrent,
    /** Finished or called off: nothing more is asked of either side. */
    isOver,
    /** Nobody pays the seller any more. */
    isCalledOff: isCalledOff(deal),
    /** A payment was begun. It may also be on its way, without the server having shown it yet. */
    hasPayment: offer.paymentState !== 'CREATED' || !!record.latestPayment || isUnclear,
    busy,
    running,
    /** A payment went out, and nobody has looked since what became of it. */
    isPaymentUnclear: isUnclear,
    /** An action may begin. */
    ready: isCurrent && !busy,
    outcome: writes.failure ? { tone: 'alert' as const, text: writes.failure } : isOldNews ? undefined : outcome,
    refresh,
    /** Runs one step of a payment on the checkout as it is now, and reads the deal again whatever came of it. */
    run,
    write,
    failureOf: writes.failureOf,
    tellsHere: writes.tellsHere,
    panel,
    /** Opens or closes a part of the page, and clears what was said about the last action. */
    toggle: (wanted: Panel) => {
      setPanel(panel === wanted ? undefined : wanted);
      forgetNews();
    },
  };
}

export type Deal = ReturnType<typeof useDeal>;

/** What each part of the page gets. */
export interface DealProps {
  deal: Deal;
}

/** The age of a read. One from the future counts as old, too: the phone's clock was put back since. */
const ageOf = ({ dataUpdatedAt }: { dataUpdatedAt: number }) => Math.abs(Date.now() - dataUpdatedAt);
