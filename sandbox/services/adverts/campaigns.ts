/*
 * Derives a promotion's state and figures at the moment somebody looks, from the stored record and
 * the world's clock. The stored state is only a starting point: the end date and the listing's
 * availability can override it. Views and taps grow from the time the promotion was shown. Reading
 * has an effect here, because building a view updates `shown` on the record, and the next view
 * continues from there.
 */
import type { AdCampaign } from '../../records/adCampaign';
import type { Shopper } from '../../records/shopper';
import { sampleCampaigns } from '../../samples/adProducts';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { assetListingsIn, isOpen } from '../assets/listings';
import { ugx } from '../money/ugx';
import { personalListingsIn } from '../secondHand/personalListings';

const DAY_MS = 24 * 3600 * 1000;
const MINUTE_MS = 60_000;
const TAP_PRICE = 200;

/** Newest first. */
export const adCampaignsIn = stateOf(sampleCampaigns);

/** What the seller can promote in a marketplace. */
export function promotable(world: World, vertical: string, sellerId: string): { id: string; title: string }[] {
  return vertical === 'C2C'
    ? personalListingsIn(world).filter((one) => one.sellerId === sellerId && one.state === 'ACTIVE')
    : assetListingsIn(world).filter((one) => one.vertical === vertical && one.seller.id === sellerId && isOpen(one));
}

/**
 * Undefined while the campaign has no start or no duration; callers turn that into infinity, so
 * such a campaign never ends by itself.
 */
const endOf = ({ startedAt, durationDays }: AdCampaign) =>
  startedAt && durationDays ? Date.parse(startedAt) + durationDays * DAY_MS : undefined;

/** A promotion as it stands now: over at its end, and paused while its listing cannot be bought. */
export function campaignState(world: World, one: AdCampaign): string {
  // Only a stored ACTIVE is worked out further; a draft or cancelled campaign keeps its state even
  // after its end has passed.
  if (one.state !== 'ACTIVE') return one.state;
  if (world.now() >= (endOf(one) ?? Number.POSITIVE_INFINITY)) return 'COMPLETED';
  // The end is tested first, so a finished campaign stays COMPLETED even when its listing is gone.
  // PAUSED is derived here and not written back, so the campaign becomes ACTIVE again once the
  // listing can be promoted.
  return promotable(world, one.vertical, one.ownerId).some(({ id }) => id === one.listingId) ? 'ACTIVE' : 'PAUSED';
}

const STATE_TEXTS: Record<string, string> = {
  DRAFT: 'Not started',
  PENDING_REVIEW: 'Marevo is checking',
  APPROVED: 'Approved',
  SCHEDULED: 'Starts soon',
  ACTIVE: 'Promoted',
  PAUSED: 'Paused',
  REJECTED: 'Not accepted',
  COMPLETED: 'Finished',
  CANCELLED: 'Ended',
  EXPIRED: 'Expired',
};

/** For how long buyers have seen it: not while it is paused, nor after it was ended. */
function shownFor(world: World, one: AdCampaign): number {
  if (!one.startedAt) return 0;
  // Time stops at the end, so looks after it add nothing more.
  const until = Math.min(world.now(), endOf(one) ?? Number.POSITIVE_INFINITY);
  const { ms, lookedAt } = one.shown ?? { ms: 0, lookedAt: Date.parse(one.startedAt) };
  // The whole stretch since the last look counts or not by the state at this look. Without an
  // earlier look, all the time since the start counts.
  const isSeen = !one.shown || ['ACTIVE', 'COMPLETED'].includes(campaignState(world, one));
  one.shown = { ms: isSeen ? ms + until - lookedAt : ms, lookedAt: until };
  return one.shown.ms;
}

/** Buyers see a promoted listing four times a minute, and every twentieth of them taps on it. */
function figuresOf(world: World, one: AdCampaign) {
  const impressions = 4 * Math.floor(shownFor(world, one) / MINUTE_MS);
  const clicks = Math.floor(impressions / 20);
  // Ten minutes shown give 40 impressions and 2 clicks, so CPC spends 400, capped at the budget.
  // Other billing models spend the whole budget as soon as the campaign has started.
  const spent = one.billingModel === 'CPC' ? Math.min(one.budget, clicks * TAP_PRICE) : one.startedAt ? one.budget : 0;
  return { impressions, clicks, spentText: ugx(spent) };
}

export function campaignView(world: World, one: AdCampaign) {
  const state = campaignState(world, one);
  const end = endOf(one);
  return {
    campaignId: one.id,
    name: one.name,
    state,
    stateText: STATE_TEXTS[state] ?? state,
    stateReason: state === 'PAUSED' ? 'NOTHING_TO_SHOW' : null,
    durationDays: one.durationDays,
    lifetimeBudget: one.budget.toFixed(2),
    endsAt: end ? new Date(end).toISOString() : null,
    ...figuresOf(world, one),
  };
}

export const isPromoted = (world: World, listingId: string) =>
  adCampaignsIn(world).some((one) => one.listingId === listingId && campaignState(world, one) === 'ACTIVE');

export function ownCampaign(world: World, { customerId }: Shopper, id: unknown): AdCampaign {
  // Somebody else's campaign gets the same 404 as an unknown id.
  const found = adCampaignsIn(world).find((one) => one.id === id && one.ownerId === customerId);
  if (!found) throw new Refusal(404, 'This promotion does not exist.');
  return found;
}
