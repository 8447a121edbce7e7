import { errorMessage } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { getDealCheckout } from '../../api/calls/assetDeals';
import { captureSessionGuard } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { AssetDealCheckout, AssetDealRecord } from '../../records/assets/AssetDeal';
import { DEAL_LISTS } from '../assetQueries';
import { type DealNow, type DealReads, useDealPaymentWork } from './useDealReads';
import { type DealWrite, type Fresh, NOT_CONFIRMED, useDealWrites } from './useDealWrites';

/** How long people may act on what was read. */
const LIVE_MS = { checkout: 30_000, deal: 45_000 };

/** The part of the page that is unfolded: one of these, or the code of a check. */
type Panel = 'PAY' | 'RECEIPT' | 'HELP' | 'WITHDRAW' | (string & {});

/** What the user is told after an action. */
interface Notice {
  tone: 'info' | 'success' | 'alert';
  text: string;
}

type DealAction = (fresh: Fresh) => Promise<Notice | undefined>;

interface Outcome extends Notice {
  /** The deal after it. A success is no news any more once the deal has moved on. */
  version?: AssetDealRecord['version'];
}

/**
 * What one side of a deal sees and does. Only one thing at a time is sent, whatever it is: a deal can't be cancelled
 * while its payment goes out, also from a page that is opened anew.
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
  const isOver = record.closed || !!deal.closed_at || !!deal.withdrawn_at;
  // A deal that is over is read once a minute, and nothing on it is urgent. A read on its way takes nothing away: each action
  // reads the checkout anew before it goes out.
  const isCurrent = isLive && isRead && isOfOneMoment && (isFresh || isOver);

  /** What else shows the deal learns of it, too. */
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

  /** For what is no payment. What got no clear answer is looked for before anything else of its name goes out. */
  const write = <Answer>(change: DealWrite<Answer>) =>
    void work.run(change.name, async () => {
      if (!isInFront()) return;
      forgetNews();
      const text = await writes.write({
        ...change,
        // A later look may have shown it: by then the user may be elsewhere on the page.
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

  /** What was answered last, and not what stood here when an action began: a photo takes its time. */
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

  // One of the two answers is newer than the other: somebody has moved the deal on.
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
    /** The last look at it has succeeded. */
    isRead,
    isCurrent,
    /** Finished or called off: nothing more is asked of either side. */
    isOver,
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
    /** Opens a part of the page, or closes it. What was said before is gone. */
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

/** A read from "later" than now is as old: the phone's clock was put back since. */
const ageOf = ({ dataUpdatedAt }: { dataUpdatedAt: number }) => Math.abs(Date.now() - dataUpdatedAt);
