import { type BadgeTone, codeWords, formatUgx } from '@marevo/ui';
import { queryOptions } from '@tanstack/react-query';
import { listAssetDeals } from '../../api/calls/assetDeals';
import { type AssetDealSummary, isCalledOff } from '../../records/assets/AssetDeal';
import { motorPaymentLabel } from '../../texts/motorPaymentLabel';

export const assetDealsQuery = queryOptions({
  queryKey: ['asset-deals-typed'],
  queryFn: async () => (await listAssetDeals()).deals ?? [],
  staleTime: 60_000,
  retry: false,
});

export const openDeals = (deals: readonly AssetDealSummary[] = []): number =>
  deals.filter((deal) => !deal.closed_at && !isCalledOff(deal)).length;

const isDone = ({ state }: { state: string }) => state === 'ACCEPTED' || state === 'WAIVED';

/** How far a deal is: its stage, its money, its steps. One that was called off waits for no payment and no step. */
export function dealText(deal: AssetDealSummary): string {
  const { vertical, stage, agreed_price, payment_state, hold_state, milestones } = deal;
  const isOff = isCalledOff(deal);
  const required = isOff ? [] : (milestones ?? []).filter((one) => one.required);
  return [
    `${vertical === 'PROPERTY' ? 'Property' : 'Motors'} · ${codeWords(stage)}`,
    ...(agreed_price == null ? [] : [`${formatUgx(agreed_price)} agreed`]),
    ...(isOff && payment_state === 'CREATED' ? [] : [motorPaymentLabel(payment_state)]),
    ...(hold_state && hold_state !== 'NONE' ? [`funds ${codeWords(hold_state)}`] : []),
    ...(required.length > 0 ? [`${required.filter(isDone).length} of ${required.length} steps done`] : []),
  ].join(' · ');
}

export function dealBadge(deal: AssetDealSummary): { text: string; tone: BadgeTone } | undefined {
  if (deal.dispute_open) return { text: 'Dispute open', tone: 'warning' };
  if (deal.closed_at) return { text: 'Closed', tone: 'neutral' };
  return deal.withdrawn_at ? { text: 'Withdrawn', tone: 'neutral' } : undefined;
}
