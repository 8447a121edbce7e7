import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import { createSavedLocation, getSavedLocations, type SavedLocation } from '../api/calls/savedLocations';
import { type ClientSession, currentSession } from '../api/clientSession';
import { isSavedAs, type PlaceForm, placeBody } from './placeForm';

type Places = readonly SavedLocation[];

/** The places before an addition that got no answer: the next try looks first whether that one has arrived. */
const beforeLostAnswer = new WeakMap<ClientSession, Places>();

/** Saves a new place and answers its id, also when only the server's answer was lost. `known`: the places so far. */
export async function addPlace(form: PlaceForm, known?: Places): Promise<string> {
  const body = placeBody(form);
  if (!body) throw new Error('Choose your area before saving this place.');
  const session = currentSession();
  const before = beforeLostAnswer.get(session) ?? known;
  const isNew = ({ saved_location_id: id }: SavedLocation) => before?.every((one) => one.saved_location_id !== id);
  const find = async () => (await getSavedLocations()).find((one) => isNew(one) && isSavedAs(one, form));

  const earlier = beforeLostAnswer.has(session) ? await find() : undefined;
  const send = () =>
    createSavedLocation(body).catch((error) => {
      if (before && isOutcomeOpen(error)) beforeLostAnswer.set(session, before);
      return arrivedAnyway(error, find, isOutcomeOpen);
    });
  const { saved_location_id: id } = earlier ?? (await send());
  beforeLostAnswer.delete(session);
  return id;
}
