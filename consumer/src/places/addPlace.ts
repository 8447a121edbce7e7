import { perOwner, WriteRunner } from '@marevo/ui/writes';
import {
  createSavedLocation,
  getSavedLocations,
  type SavedLocation,
  updateSavedLocation,
} from '../api/calls/savedLocations';
import { currentSession } from '../api/clientSession';
import { isSavedAs, type PlaceForm, placeBody } from './placeForm';

interface Additions {
  runner: WriteRunner;
  /** The places before an addition that got no answer. */
  before?: readonly SavedLocation[];
  /** The form of the last addition, and what to call when another one takes its place. */
  draft?: object;
  giveUp?: () => void;
}

const additionsOf = perOwner((): Additions => ({ runner: new WriteRunner() }));

/**
 * Saves a new place and returns its id, even if the server's answer was lost. If the user corrects the form after that,
 * the place that arrived is changed. `known`: the places so far.
 */
export async function addPlace(form: PlaceForm, known?: readonly SavedLocation[]): Promise<string> {
  const body = placeBody(form);
  if (!body) throw new Error('Choose your area before saving this place.');
  const additions = additionsOf(currentSession(), 'places');
  const { runner } = additions;
  if (additions.draft !== form.draft) additions.giveUp?.();
  additions.draft = form.draft;
  const before = runner.isUnclear('add') ? additions.before : known;
  additions.before = before;

  const { answer, now: shown } = await runner.run({
    name: 'add',
    sends: { ...form, draft: undefined },
    form: {
      note: (onGiveUp) => {
        additions.giveUp = onGiveUp;
        return { arrive: () => true };
      },
    },
    read: async (sent) => {
      const isNew = ({ saved_location_id: id }: SavedLocation) => before?.every((one) => one.saved_location_id !== id);
      const places = await getSavedLocations();
      return { place: places.find((one) => isNew(one) && isSavedAs(one, (sent as PlaceForm) ?? form)) };
    },
    isDone: ({ place }) => (before ? place !== undefined && isSavedAs(place, form) : 'unknown'),
    send: async ({ now }) => {
      if (!now?.place) return createSavedLocation(body);
      const { saved_location_id: id, version } = now.place;
      await updateSavedLocation(id, { ...body, expectedVersion: version });
      return now.place;
    },
  });
  const place = answer ?? shown?.place;
  if (!place) throw new Error('Something went wrong. Please try again.');
  return place.saved_location_id;
}
