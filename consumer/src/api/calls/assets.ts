import { formQuery, path, query } from '@marevo/ui/client';
import type {
  AssetComparison,
  AssetListingDetail,
  AssetListingSummary,
  AssetSavedSearch,
  AssetSearchPage,
  AssetVertical,
  DueDiligenceChecklist,
} from '../../records/assets/AssetListing';
import type { ListingProfessionalContext } from '../../records/assets/AssetProfessional';
import { get, getLive, post, put, remove } from '../call';

// Finding and keeping vehicles and property. What follows from a listing stands in files of its own: assetOffers,
// assetVisits, assetLeads, assetDeals, assetSelling.

interface AssetSearch {
  q?: string;
  limit?: number;
  cityId?: string;
}

export const searchAssets = (vertical: AssetVertical, { q, limit, cityId }: AssetSearch = {}) =>
  searchAssetMarket(formQuery({ vertical, q, limit: limit || undefined, city_id: cityId }).slice(1));

/** A page of the market. `marketQuery` comes from `motorQuery` or `propertyQuery`. */
export async function searchAssetMarket(marketQuery: string): Promise<AssetSearchPage> {
  const answer = await get<AssetSearchPage | null>(`/consumer/assets/search?${marketQuery}`);
  if (Array.isArray(answer?.results)) return answer;
  throw new Error('Could not load items for this marketplace. Try again.');
}

/** Saves a search, so that the customer is told of new matches. `filters` holds the fields of its query as texts. */
export const saveAssetSearch = (search: { name: string; filters: Record<string, string> }) =>
  post('/consumer/assets/searches', { ...search, alerts: true });

export const getSavedAssetSearches = (vertical: AssetVertical) =>
  getLive<{ searches?: AssetSavedSearch[] | null }>(`/consumer/assets/searches${query({ vertical })}`);

export const removeSavedAssetSearch = async (searchId: string) => remove(path`/consumer/assets/searches/${searchId}`);

export const getAssetListing = async (listingId: string) =>
  get<AssetListingDetail>(path`/consumer/assets/listings/${listingId}`);

/** A listing as it stands now, never from the phone, since the buyer decides by it. */
export const getAssetListingNow = async (listingId: string) =>
  getLive<AssetListingDetail>(path`/consumer/assets/listings/${listingId}`);

interface AssetReport {
  /** A code of `VEHICLE_REPORTS`. */
  kind: string;
  description: string;
}

export const reportAssetListing = async (listingId: string, report: AssetReport) =>
  post(path`/consumer/assets/listings/${listingId}/report`, report);

/** The ids are joined by ",". */
export const compareAssets = (ids: string, vertical?: AssetVertical) => {
  const motors = vertical === 'MOTORS' || undefined;
  const property = vertical === 'PROPERTY' || undefined;
  return getLive<AssetComparison>(`/consumer/assets/compare${query({ ids, motors, property })}`);
};

/** What to check before buying. */
export const getAssetChecklist = (vertical: AssetVertical, { kind = '', tenure = '' } = {}) =>
  get<DueDiligenceChecklist>(`/consumer/assets/checklist${query({}, { vertical, kind, tenure })}`);

/** The professions that help with a listing. */
export const getListingProfessionals = async (listingId: string) =>
  get<ListingProfessionalContext>(path`/consumer/assets/listings/${listingId}/professionals`);

export async function getSavedAssets(vertical: string) {
  const { saved } = await getLive<{ saved?: AssetListingSummary[] | null }>(
    `/consumer/assets/saved${query({ vertical })}`,
  );
  return { saved: saved ?? [] };
}

export const saveAsset = async (listingId: string) => put(path`/consumer/assets/saved/${listingId}`, {});

export const removeSavedAsset = async (listingId: string) => remove(path`/consumer/assets/saved/${listingId}`, {});
