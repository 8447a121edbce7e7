import { orEmpty, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, post, put, remove } from '../call';

/** Where the customer's orders go. It decides which goods are offered. */
export interface DeliveryLocation {
  active?: { saved_location_id: string; label?: string } | null;
  /** "WARD": the area comes from the customer's ward. */
  basis?: string | null;
}

export const getDeliveryLocation = () => get<DeliveryLocation>('/consumer/delivery-location');

export const setDeliveryLocation = (savedLocationId: string) =>
  withRecord(put<DeliveryLocation>('/consumer/delivery-location', { saved_location_id: savedLocationId }));

export interface SavedLocation {
  saved_location_id: string;
  version: number;
  label: string;
  latitude: number | string;
  longitude: number | string;
  reverse_geocoded_text?: string | null;
  building?: string | null;
  unit?: string | null;
  entrance?: string | null;
  landmarks?: string | null;
  delivery_instructions?: string | null;
  ward_id?: string | null;
  /** "NEEDS_REVIEW": the place may stand wrong on the map. */
  confidence?: { level?: string | null } | null;
}

export const getSavedLocations = () => orEmpty<SavedLocation>(get('/consumer/saved-locations'));

interface LocationDetails {
  label: string;
  latitude: number;
  longitude: number;
  building?: string;
  unit?: string;
  entrance?: string;
  landmarks?: string;
  deliveryInstructions?: string;
  wardId?: string;
  reverseGeocodedText?: string | null;
  captureMethod?: string;
}

export const createSavedLocation = (details: LocationDetails) =>
  withRecord(post<{ saved_location_id: string }>('/consumer/saved-locations', details));

/** `expectedVersion` is the version that was read last. The server refuses if the place was changed elsewhere since. */
export const updateSavedLocation = async (
  savedLocationId: string,
  details: LocationDetails & { expectedVersion: number },
) => put(path`/consumer/saved-locations/${savedLocationId}`, details);

export async function deleteSavedLocation(savedLocationId: string): Promise<void> {
  await remove(path`/consumer/saved-locations/${savedLocationId}`);
}
