import { isOutcomeUnclear } from '@marevo/ui/writes';
import {
  actOnListing,
  addItemPhoto,
  createOwnListing,
  type ListingChanges,
  saveDirectPickup,
} from '../../api/calls/ownListings';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import { dropPhoto, readPhoto } from '../../shared/keptPhoto';
import { type ListingForm, type ListingFormEvent, listingForm } from '../form/listingForm';
import type { ListingValues } from '../form/listingValues';
import { isEditable, isSubmittable } from './listingStates';
import type { ListingWriter } from './listingWriter';

export const SUBMITTED = 'Item submitted. Check its status.';

/** For an agent: the item stays a draft until Marevo has agreed. */
export const SENT_TO_CHECK =
  'Draft saved. Marevo Support will check the seller and payment account before listing. It is not on sale yet: once they agree, tap "Finish selling" under "My items", then "Put approved item on sale".';

interface Save {
  writer: ListingWriter;
  /** The form, its values and the listing as they were at the tap. */
  form: ListingForm;
  values: ListingValues;
  listing?: PersonalListing;
  hasPartWords: boolean;
  /** Also sends the listing to its check. */
  isSubmit: boolean;
  isAssisted: boolean;
  dispatch: (event: ListingFormEvent) => void;
  /** Called with what is still unsaved, if the form was closed while its listing was being made. */
  onLeft: (form: ListingForm) => void;
}

/**
 * Sends the form to the server, step by step. What has arrived is taken out of the form, so that the next try goes on
 * where this one failed. Returns what to tell the seller.
 */
export async function saveListing(save: Save): Promise<string> {
  const { writer, form, isSubmit, isAssisted, dispatch } = save;
  let latest = await savedAnswers(save);
  // The listing on screen may lack a photo whose answer was lost, which would then be taken for the next photo.
  if (form.photos.length > 0 && latest === save.listing) latest = await writer.read(String(latest.listing_id));
  // An item that was begun here may have been finished elsewhere, and changed since: it is left as it is.
  const takesThis = save.listing ? isEditable : isSubmittable;
  if (!takesThis(latest)) {
    dispatch({ type: 'allDropped' });
    return 'This item was already submitted. Check its status.';
  }
  for (const photo of form.photos) latest = await uploadPhoto(save, latest, photo);
  if (!isAssisted && form.ownPlace !== undefined) latest = await savedOwnPlace(save, latest, form.ownPlace);

  dispatch({ type: 'toggled', part: 'editing', isShown: false });
  if (!isSubmit || !isSubmittable(latest)) return 'Changes saved.';
  const action = isAssisted ? 'assisted-review' : latest.state === 'UNAVAILABLE' ? 'reactivate' : 'submit';
  await writer.step(latest, { write: (id) => actOnListing(id, action), isDone: (now) => !isSubmittable(now) });
  dispatch({ type: 'stepped', to: 1 });
  dispatch({ type: 'toggled', part: 'sent', isShown: isAssisted });
  return isAssisted ? SENT_TO_CHECK : SUBMITTED;
}

/** Makes the listing, or changes it if it exists. */
async function savedAnswers(save: Save): Promise<PersonalListing> {
  const { listing, writer, form, values, hasPartWords, dispatch } = save;
  const { changes: typed } = form;
  const changes = typed.price === undefined ? typed : { ...typed, price: values.price };
  const words = { title: values.title.trim(), description: values.description };
  const change = async (seen: PersonalListing, body: ListingChanges) => {
    const onChangedMeanwhile = (now: PersonalListing) => dispatch({ type: 'rebased', listing: now });
    const changed = await writer.change({ seen, changes: body, onChangedMeanwhile });
    dispatch({ type: 'saved', sent: typed });
    return changed;
  };
  if (listing) {
    if (Object.keys(changes).length === 0) return listing;
    return change(form.base ?? listing, hasPartWords ? { ...changes, ...words } : changes);
  }

  writer.check();
  const { categoryId, condition, price, stationId } = values;
  const body = { ...changes, ...words, categoryId, condition, price, originStationId: stationId };
  const made = await createOwnListing({ ...body, clientRequestId: form.clientRequestId });
  // An earlier try had made the listing, with what was typed by then.
  const isEarlier = made.recovered_request && isSubmittable(made);
  const events: ListingFormEvent[] = [{ type: 'created', listingId: String(made.listing_id) }];
  if (!isEarlier) events.push({ type: 'saved', sent: typed });
  if (!writer.isWanted()) save.onLeft(events.reduce(listingForm, { ...form, isTried: true }));
  writer.keep(made);
  events.forEach(dispatch);
  return isEarlier ? change(made, { ...changes, ...words }) : made;
}

const photoIds = ({ photos }: PersonalListing) => (photos ?? []).map(({ photo_id }) => photo_id);

async function uploadPhoto(
  { writer, dispatch }: Save,
  listing: PersonalListing,
  photo: ListingForm['photos'][number],
): Promise<PersonalListing> {
  const known = photo.known ?? photoIds(listing);
  const hasArrived = (now: PersonalListing) => photoIds(now).some((id) => !known.includes(id));
  const send = async () => {
    const file = await readPhoto(photo);
    dispatch({ type: 'photoTried', id: photo.id, known });
    const step = {
      write: (id: string) => addItemPhoto(id, file),
      isDone: hasArrived,
      mayHaveArrived: isOutcomeUnclear,
    };
    return writer.step(listing, step).catch((error) => {
      // This photo was refused, so one that the listing gets from now on is another.
      if (!isOutcomeUnclear(error)) dispatch({ type: 'photoTried', id: photo.id, known: photo.known });
      throw error;
    });
  };
  const latest = hasArrived(listing) ? listing : await send();
  // Stops if the seller has left meanwhile: the form that the phone keeps still has this photo.
  writer.check();
  dispatch({ type: 'photoGone', id: photo.id });
  dropPhoto(photo);
  return latest;
}

/** Saves where a delivery agent may collect the sold thing. `place` is empty for the pickup point only. */
async function savedOwnPlace({ writer, dispatch }: Save, listing: PersonalListing, place: string) {
  const { listing_id, version } = listing;
  if (typeof version !== 'number') throw new Error('Reload the item before saving the pickup address.');
  writer.check();
  const id = String(listing_id);
  const readAgain = () => writer.read(id).catch(() => listing);
  try {
    const pickup = await saveDirectPickup(id, { savedLocationId: place || null, expectedVersion: version });
    writer.showOwnPlace(id, pickup);
  } catch (error) {
    // The next try needs the listing's new version.
    await readAgain();
    throw error;
  }
  dispatch({ type: 'ownPlaceChosen' });
  return readAgain();
}
