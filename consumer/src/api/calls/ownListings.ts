import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { PackedMeasurements, PersonalListing } from '../../records/selling/PersonalListing';
import type {
  CategoryQuestions,
  DirectPickup,
  PhotoSuggestion,
  SellingCategories,
  SellingPickupPoint,
} from '../../records/selling/sellingChoices';
import { apiFetch } from '../apiFetch';
import { ask, get, getLive, patch, post, put, remove } from '../call';

export const getSellingCategories = () => get<SellingCategories>('/consumer/selling/categories');

export const getCategoryQuestions = async (categoryId: string) =>
  get<CategoryQuestions>(path`/consumer/selling/categories/${categoryId}/questions`);

interface PickupPoints {
  options?: (SellingPickupPoint | null)[] | null;
}

export const getSellingPickupPoints = () => get<PickupPoints>('/consumer/selling/pudos');

/** The pickup points at which the seller has handed things in before. */
export const getUsualPickupPoints = () => get<PickupPoints>('/consumer/selling/pudos/saved');

export const getNearestPickupPoint = ({ latitude, longitude }: { latitude: number; longitude: number }) =>
  getLive<{ nearest?: SellingPickupPoint | null } | null>(
    `/consumer/selling/pudos/nearest${query({ lat: latitude, lng: longitude })}`,
  );

/** `file` is the photo in base64. */
export const suggestFromPhoto = (file: string) => ask<PhotoSuggestion>('/consumer/selling/photo-suggestions', { file });

const listingPath = (listingId: string) => path`/consumer/selling/listings/${listingId}`;

export const getOwnListing = async (listingId: string) => getLive<PersonalListing>(listingPath(listingId));

/** What a seller says about a thing. Only what has changed is sent. */
export interface ListingChanges {
  title?: string;
  description?: string;
  categoryId?: string;
  condition?: string;
  conditionNote?: string;
  /** The answers to all questions of the category. */
  facts?: Record<string, string>;
  /** In shillings, without commas or cents. */
  price?: string;
  sellerPaysDelivery?: boolean;
  packedMeasurements?: PackedMeasurements | null;
  originStationId?: string;
  originSelectedBy?: 'GPS' | 'SAVED' | 'MANUAL';
  aiAssisted?: true;
}

interface NewListing extends ListingChanges {
  /** Stays the same on each try, so that the server makes only one draft. */
  clientRequestId: string;
}

/**
 * If the agent has left the customer meanwhile, the photos that are still to be sent wait where the new draft is
 * opened.
 */
export const createOwnListing = (listing: NewListing) =>
  withRecord(
    apiFetch<PersonalListing | null>('/consumer/selling/listings', {
      method: 'POST',
      body: listing,
      outlivesSession: true,
    }),
  );

export const changeOwnListing = async (listingId: string, changes: ListingChanges & { expectedVersion: number }) =>
  withRecord(patch<PersonalListing>(listingPath(listingId), changes));

/** `file` is the photo in base64. */
export const addItemPhoto = async (listingId: string, file: string) =>
  withRecord(post<PersonalListing>(`${listingPath(listingId)}/photos`, { file }));

export const removeItemPhoto = async (listingId: string, photoId: string) =>
  withRecord(remove<PersonalListing>(listingPath(listingId) + path`/photos/${photoId}`));

/** Neither this nor `saveDirectPickup` is open to an agent who sells for the customer. */
export const getDirectPickup = async (listingId: string) =>
  getLive<DirectPickup | null>(`${listingPath(listingId)}/direct-pickup`);

/** Without a place, buyers get the thing only at the pickup point. */
export const saveDirectPickup = async (
  listingId: string,
  choice: { savedLocationId: string | null; expectedVersion: number },
) => withRecord(put<DirectPickup>(`${listingPath(listingId)}/direct-pickup`, choice));

export type ListingAction = 'submit' | 'reactivate' | 'assisted-review' | 'confirm-available' | 'remove';

/** Returns the listing, or an answer that holds nothing of it. */
export const actOnListing = async (listingId: string, action: ListingAction) =>
  post<Partial<PersonalListing>>(`${listingPath(listingId)}/${action}`, {});
