import type { PlaceCaptureMethod } from '@marevo/ui';
import type { SavedLocation } from '../api/calls/savedLocations';

/** What helps to find a place, as typed; an empty text means none. */
export interface AddressDetails {
  building?: string;
  unit?: string;
  entrance?: string;
  landmarks?: string;
  deliveryInstructions?: string;
  wardId?: string;
}

/**
 * The details as the server takes them. With a new point, the area and the name are sent even if they are empty: those
 * of the old point must not stay.
 */
export function detailsBody(details: AddressDetails, placeName?: string | null, captureMethod?: PlaceCaptureMethod) {
  const { wardId, ...texts } = details;
  return {
    ...texts,
    ...((wardId || captureMethod) && { wardId: wardId ?? '' }),
    ...((placeName || captureMethod) && { reverseGeocodedText: placeName || null }),
    ...(captureMethod && { captureMethod }),
  };
}

export const detailsFrom = (place: SavedLocation): Required<AddressDetails> => ({
  building: place.building ?? '',
  unit: place.unit ?? '',
  entrance: place.entrance ?? '',
  landmarks: place.landmarks ?? '',
  deliveryInstructions: place.delivery_instructions ?? '',
  wardId: place.ward_id ?? '',
});
