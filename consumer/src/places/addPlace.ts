import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import { createSavedLocation, getSavedLocations, type SavedLocation } from '../api/calls/savedLocations';
import { isSavedAs, type PlaceForm, placeBody } from './placeForm';

/** Saves a new place and answers its id, also when only the server's answer was lost. `known`: the places so far. */
export async function addPlace(form: PlaceForm, known?: readonly SavedLocation[]): Promise<string> {
  const body = placeBody(form);
  if (!body) throw new Error('Choose your area before saving this place.');
  const isKnown = ({ saved_location_id: id }: SavedLocation) => known?.some((one) => one.saved_location_id === id);
  const find = async () => (await getSavedLocations()).find((one) => isKnown(one) === false && isSavedAs(one, form));
  const saved = await createSavedLocation(body).catch((error) => arrivedAnyway(error, find, isOutcomeOpen));
  return saved.saved_location_id;
}
