import { queryOptions } from '@tanstack/react-query';
import { getAdBoost, getAdBoostOptions, listAdBoosts } from '../../api/calls/advertising';
import { getSellerListings } from '../../api/calls/sellerHub';
import type { AdCampaign } from '../../records/selling/advertising';
import { boostName } from './runningBoost';

/** What can be bought. */
export const boostOptionsQuery = (vertical: string) =>
  queryOptions({
    queryKey: ['boost', 'options', vertical],
    queryFn: () => getAdBoostOptions(vertical),
    retry: false,
  });

/** All that the seller promotes in this marketplace. */
export const ownBoostsQuery = (vertical: string) =>
  queryOptions({
    queryKey: ['boost', 'mine', vertical],
    queryFn: async () => (await listAdBoosts(vertical)).campaigns,
    retry: false,
  });

export const adQuery = (campaignId: string) =>
  queryOptions({
    queryKey: ['boost', 'one', campaignId],
    queryFn: () => getAdBoost(campaignId),
    retry: false,
  });

/**
 * The titles of what is promoted, by the names of the boosts. An advert on Home has a name of its own, and no duration.
 */
export function boostedThingsQuery(boosts: readonly AdCampaign[]) {
  const names = [...new Set(boosts.flatMap(({ name, durationDays }) => (durationDays ? name : [])))].sort();
  return queryOptions({
    queryKey: ['c2c-listings', 'boosted', names],
    queryFn: async () => {
      const titles = new Map<string, string>();
      let before: string | undefined;
      do {
        const { listings, next_before_id } = await getSellerListings('ALL', before);
        for (const { listing_id, title } of listings ?? []) titles.set(boostName(listing_id), title);
        before = next_before_id || undefined;
      } while (before && !names.every((name) => titles.has(name)));
      return titles;
    },
    enabled: names.length > 0,
    retry: false,
  });
}
