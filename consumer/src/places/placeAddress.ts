import { placeText } from '@marevo/ui';
import type { SavedLocation } from '../api/calls/savedLocations';

/** The name on the map and the way there: an agent shops for many customers, and doesn't know each one's "Home". */
export const placeAddress = (place: Omit<SavedLocation, 'saved_location_id' | 'label'>): string => {
  const { reverse_geocoded_text, building, unit, entrance, landmarks, delivery_instructions } = place;
  return placeText(reverse_geocoded_text, building, unit, entrance, landmarks, delivery_instructions);
};
