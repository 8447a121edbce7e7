import { paymentWork } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { getAssetDeal, getDealCheckout } from '../../api/calls/assetDeals';
import type { AssetDealCheckout, AssetDealDetail, AssetDealRecord } from '../../records/assets/AssetDeal';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { type DealKind, dealKind } from './dealKinds';

const POLL_MS = { deal: 15_000, checkout: 10_000, closed: 60_000 };

/** A deal as the server knows it. */
export interface DealNow extends AssetDealDetail {
  kind: DealKind;
  /** The price, and the ways to pay it. */
  offer: AssetDealCheckout;
  /** What may be done. */
  record: AssetDealRecord;
}

/** What this phone does about the payment of a deal, shared by all parts of the page. */
export function useDealPaymentWork(dealId: string) {
  const account = useOptionalAuth()?.session?.customerId ?? '';
  const work = paymentWork(`asset-deal:${account}:${dealId}:agreed-price`);
  return { account, work, ...useSyncExternalStore(work.subscribe, work.getView) };
}

/** Reads a deal and what may be done with it, again and again while its page is in front. */
export function useDealReads(dealId: string) {
  // Nothing is read while a payment goes out: the ways to pay stay where the buyer has tapped until there is an answer.
  const isPaused = useDealPaymentWork(dealId).running === 'pay';
  const deal = usePolledQuery({
    queryKey: ['motor-deal', dealId],
    queryFn: () => getAssetDeal(dealId),
    isPaused,
    pollMs: (now) => (now?.deal.closed_at || now?.deal.withdrawn_at ? POLL_MS.closed : POLL_MS.deal),
  });
  const checkout = usePolledQuery({
    queryKey: ['motor-checkout', dealId],
    queryFn: () => getDealCheckout(dealId),
    isPaused,
    pollMs: (now) => ((now?.motor ?? now?.property)?.closed ? POLL_MS.closed : POLL_MS.checkout),
  });
  const kind = deal.data && dealKind(deal.data.deal.vertical);
  const offer = checkout.data;
  const record = kind && offer?.[kind.record];
  /** Undefined until both reads have an answer. */
  const now: DealNow | undefined = deal.data && offer && record ? { ...deal.data, kind, offer, record } : undefined;
  return { deal, checkout, kind, now };
}

export type DealReads = ReturnType<typeof useDealReads>;
