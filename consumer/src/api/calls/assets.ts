import { formQuery, path, query } from '@marevo/ui/client';
import { get, getLive, put, remove } from '../call';

export type AssetVertical = 'MOTORS' | 'PROPERTY';

/** What lists tell of a vehicle. */
export interface VehicleFacts {
  make?: string | null;
  model?: string | null;
  model_year?: number | null;
  mileage?: number | null;
  mileage_unit?: string | null;
  transmission?: string | null;
  fuel_type?: string | null;
  import_status?: string | null;
}

/** What lists tell of a property. */
export interface PropertyFacts {
  area?: number | string | null;
  area_unit?: string | null;
  area_sqm?: number | string | null;
  bedrooms?: number | null;
  bathrooms?: number | null;
  tenure?: string | null;
}

/** A vehicle or property listing, as lists show it. */
export interface AssetListingSummary {
  listingId: string;
  vertical: AssetVertical;
  title: string;
  kind: string;
  state: string;
  /** None: "Price on request". */
  askingPrice?: number | string | null;
  negotiable?: boolean;
  media?: { url: string }[];
  town?: string | null;
  district?: string | null;
  /** "C2C": a private person. */
  seller?: { channel?: string } | null;
  sponsored?: boolean;
  vehicle?: VehicleFacts | null;
  property?: PropertyFacts | null;
}

interface AssetSearch {
  q?: string;
  limit?: number;
  cityId?: string;
}

export async function searchAssets(vertical: AssetVertical, { q, limit, cityId }: AssetSearch = {}) {
  const asked = { vertical, q, limit: limit || undefined, city_id: cityId };
  const answer = await get<{ results: AssetListingSummary[] }>(`/consumer/assets/search${formQuery(asked)}`);
  if (Array.isArray(answer?.results)) return answer;
  throw new Error('Could not load items for this marketplace. Try again.');
}

export const getSavedAssets = (vertical: string) =>
  getLive<{ saved: { listingId: string }[] }>(`/consumer/assets/saved${query({ vertical })}`);

export const saveAsset = async (listingId: string) => put(path`/consumer/assets/saved/${listingId}`);

export const removeSavedAsset = async (listingId: string) => remove(path`/consumer/assets/saved/${listingId}`);

/** A sale of a vehicle or property that the customer takes part in. */
export interface AssetDealSummary {
  deal_id: string;
  vertical: AssetVertical;
  stage: string;
  listing: { title: string };
  agreed_price?: number | string | null;
  payment_state?: string | null;
  hold_state?: string | null;
  milestones?: { required: boolean; state: string }[];
  dispute_open?: boolean;
  closed_at?: string | null;
  withdrawn_at?: string | null;
}

export const listAssetDeals = () => get<{ deals: AssetDealSummary[] }>('/consumer/assets/deals');
