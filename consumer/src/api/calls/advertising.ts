import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AdCampaign, AdvertisingOptions, HomeAd, HomeAdItems, HomeQuote } from '../../records/selling/advertising';
import { get, getLive, ignoreFailure, post } from '../call';

export const recordSponsoredClick = (placementId: string): void =>
  ignoreFailure(async () => post(path`/consumer/paid-placements/${placementId}/click`));

interface AdTap {
  campaignId?: string | null;
  placementCode?: string | null;
  subjectType?: string | null;
  subjectId?: string | null;
}

export function reportAdTap(tap: AdTap): void {
  const isComplete = tap.campaignId && tap.placementCode && tap.subjectType && tap.subjectId;
  if (isComplete) ignoreFailure(() => post('/consumer/ads/click', tap));
}

interface BannerPlace {
  vertical?: string;
  placementCode?: string;
  categoryId?: string;
}

/** @public */
export const getAdBanner = ({ vertical, placementCode, categoryId }: BannerPlace) =>
  get(`/consumer/ads/banner${query({ vertical, placementCode, categoryId })}`);

/** How a seller can promote listings. */
export const getAdBoostOptions = (vertical: string) =>
  get<AdvertisingOptions>(`/consumer/advertising/options${query({ vertical })}`);

export const listAdBoosts = (vertical: string) =>
  get<{ campaigns: AdCampaign[] }>(`/consumer/advertising/campaigns${query({ vertical })}`);

interface NewAdBoost {
  vertical: string;
  productCode: string;
  billingModel: string;
  packageCode?: string;
  name: string;
  subjects: { subjectType: string; subjectId: string }[];
}

/** Makes a draft: nothing is paid or shown before `submitAdBoost`. */
export const createAdBoost = (boost: NewAdBoost) =>
  withRecord(post<{ campaignId: string }>('/consumer/advertising/campaigns', boost));

export const getAdBoost = async (campaignId: string) =>
  getLive<AdCampaign>(path`/consumer/advertising/campaigns/${campaignId}`);

export const submitAdBoost = async (campaignId: string) =>
  withRecord(post<AdCampaign>(path`/consumer/advertising/campaigns/${campaignId}/submit`));

export const endAdBoost = async (campaignId: string) =>
  post(path`/consumer/advertising/campaigns/${campaignId}/cancel`);

/** The places on Home that are free right now, never from the phone: somebody else may have taken one since. */
export const getHomePlacements = async (vertical: string) =>
  (await getLive<AdvertisingOptions>(`/consumer/advertising/options${query({ vertical })}`)).homePlacements ?? [];

interface ItemsWanted {
  vertical: string;
  homePlacement: string;
  /** Words of the title. */
  q: string;
  /** Left out for the first page. */
  cursor?: string;
}

export const getHomeAdItems = ({ cursor, ...wanted }: ItemsWanted) =>
  getLive<HomeAdItems>(`/consumer/advertising/options${query({ cursor }, wanted)}`);

export const quoteHomeAd = (ad: HomeAd) => withRecord(post<HomeQuote>('/consumer/advertising/campaigns/quote', ad));

/** Makes a draft on the terms of its quote: nothing is shown or charged before it is submitted and approved. */
export const createHomeAd = (ad: HomeAd, expectedHomeQuote: object) =>
  withRecord(post<{ campaignId: string }>('/consumer/advertising/campaigns', { ...ad, expectedHomeQuote }));

export const submitHomeAd = async (campaignId: string) =>
  withRecord(post<AdCampaign>(path`/consumer/advertising/campaigns/${campaignId}/submit`, {}));
