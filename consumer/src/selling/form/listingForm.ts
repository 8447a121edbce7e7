import { longRequestKey } from '@marevo/ui/writes';
import type { ListingChanges } from '../../api/calls/ownListings';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import type { PhotoSuggestion, SellingPickupPoint } from '../../records/selling/sellingChoices';
import type { KeptPhoto } from '../../shared/keptPhoto';
import { holdsChanges } from '../save/listingDifference';

export interface UnsavedPhoto extends KeptPhoto {
  /** The photos that the listing had before this one was sent. Set if nobody knows whether this one has arrived. */
  known?: readonly string[];
}

/** What a tap shows or hides. */
export type FormPart =
  | 'ownPartName'
  | 'extraDetails'
  | 'damage'
  | 'delivery'
  | 'packedSize'
  | 'otherPoints'
  | 'editing'
  /** An agent's draft is with Marevo: the news of that, in place of the steps. */
  | 'sent'
  | 'promotion'
  | 'removal';

/** What the seller has done in the form and the server doesn't have yet. */
export interface ListingForm {
  /** The id of the listing on screen. Left out before the first save. */
  listingId?: string;
  /** The server makes only one listing for this id, however often it is sent. */
  clientRequestId: string;
  changes: ListingChanges;
  /** The listing as it was at the first unsaved change. */
  base?: PersonalListing;
  photos: readonly UnsavedPhoto[];
  /** The phone made room and deleted some unsaved photos. They may have reached the listing before. */
  hasLostPhotos?: boolean;
  /** The seller has tried to save, and not all has arrived: the phone keeps the rest when they leave. */
  isTried?: boolean;
  /** Counted from 1. */
  step: number;
  suggestion?: PhotoSuggestion & { photoId: string };
  /** Where a delivery agent is to collect the thing. Empty: only at the pickup point. Left out: unchanged. */
  ownPlace?: string;
  nearest?: SellingPickupPoint;
  /** Grows whenever the category pickers have to start afresh. */
  pickerRound: number;
  /** The seller began with another thing, and has then chosen spare parts. */
  isPartChosen: boolean;
  shown: Partial<Record<FormPart, boolean>>;
}

export const newListingForm = (listingId?: string): ListingForm => ({
  listingId,
  clientRequestId: `${longRequestKey()}-attempt`,
  changes: {},
  photos: [],
  step: 1,
  pickerRound: 0,
  isPartChosen: false,
  shown: {},
});

export type ListingFormEvent =
  /** `listing` is the one on screen. */
  | { type: 'changed'; fields: ListingChanges; listing?: PersonalListing }
  | { type: 'partsEntered' | 'partsLeft' | 'suggestionDropped' | 'allDropped' }
  | { type: 'stepped'; to: number }
  | { type: 'toggled'; part: FormPart; isShown: boolean }
  | { type: 'photoAdded'; photo: UnsavedPhoto }
  | { type: 'photoGone'; id: string }
  | { type: 'photoTried'; id: string; known?: readonly string[] }
  | { type: 'suggested'; suggestion: NonNullable<ListingForm['suggestion']> }
  | { type: 'pickersRestarted' }
  | { type: 'pointFound'; point: SellingPickupPoint }
  | { type: 'ownPlaceChosen'; ownPlace?: string }
  | { type: 'tried'; isTried: boolean }
  | { type: 'created'; listingId: string }
  | { type: 'saved'; sent: ListingChanges }
  /** The unsaved changes belong to a newer listing now: the seller was told what is new in it, or has made it. */
  | { type: 'rebased'; listing: PersonalListing }
  /** The seller goes on with what an earlier run of the app has left. */
  | { type: 'restored'; form: ListingForm };

export function listingForm(form: ListingForm, event: ListingFormEvent): ListingForm {
  switch (event.type) {
    case 'changed': {
      const changed = { ...form.changes, ...event.fields };
      // After a try to save, the server may have other choices than the listing on screen: then all of them are sent.
      const changes = form.isTried ? changed : withoutSetBack(changed, event.listing);
      return { ...form, changes, base: Object.keys(changes).length > 0 ? (form.base ?? event.listing) : undefined };
    }
    case 'partsEntered':
      return { ...form, isPartChosen: true, shown: { ...form.shown, extraDetails: false } };
    case 'partsLeft':
      return { ...form, isPartChosen: false, pickerRound: form.pickerRound + 1 };
    case 'pickersRestarted':
      return { ...form, pickerRound: form.pickerRound + 1 };
    case 'stepped':
      return { ...form, step: event.to, hasLostPhotos: false };
    case 'toggled':
      return { ...form, shown: { ...form.shown, [event.part]: event.isShown } };
    case 'photoAdded':
      return { ...form, photos: [...form.photos, event.photo], hasLostPhotos: false };
    case 'photoGone':
      return { ...form, photos: form.photos.filter(({ id }) => id !== event.id) };
    case 'photoTried':
      return {
        ...form,
        photos: form.photos.map((one) => (one.id === event.id ? { ...one, known: event.known } : one)),
      };
    case 'suggested':
      return { ...form, suggestion: event.suggestion };
    case 'suggestionDropped':
      return { ...form, suggestion: undefined };
    case 'pointFound':
      return { ...form, nearest: event.point };
    case 'ownPlaceChosen':
      return { ...form, ownPlace: event.ownPlace };
    case 'tried':
      return { ...form, isTried: event.isTried };
    case 'created':
      return { ...form, listingId: event.listingId };
    case 'saved':
      return withoutSent(form, event.sent);
    case 'rebased':
      return form.base ? { ...form, base: event.listing } : form;
    case 'restored':
      return {
        ...event.form,
        photos: [...event.form.photos, ...form.photos],
        // What is on sale takes changes only while it is edited.
        shown: { ...event.form.shown, editing: true },
      };
    case 'allDropped':
      return { ...form, changes: {}, base: undefined, photos: [], ownPlace: undefined };
  }
}

const CHOICES = ['condition', 'sellerPaysDelivery', 'originStationId'] as const;

/** Leaves out what the listing says already: to save that would take Marevo's approval back for nothing. */
function withoutSetBack(changes: ListingChanges, listing?: PersonalListing): ListingChanges {
  const left = { ...changes };
  for (const name of CHOICES) if (listing && holdsChanges(listing, { [name]: left[name] })) delete left[name];
  if (left.originStationId === undefined) delete left.originSelectedBy;
  return left;
}

/** What was typed while the save ran is still unsaved. */
function withoutSent(form: ListingForm, sent: ListingChanges): ListingForm {
  const names = Object.keys(form.changes) as (keyof ListingChanges)[];
  const unsent = names.filter((name) => form.changes[name] !== sent[name]);
  const changes: ListingChanges = Object.fromEntries(unsent.map((name) => [name, form.changes[name]]));
  return { ...form, changes, base: unsent.length > 0 ? form.base : undefined };
}

/** Why there are fewer photos than the seller remembers. */
export const LOST_PHOTOS = 'Unsent photos are no longer on this phone';

/** Whether the seller would lose something by leaving the screen. */
export const isUnsaved = ({ changes, photos, ownPlace }: ListingForm): boolean =>
  Object.keys(changes).length > 0 || photos.length > 0 || ownPlace !== undefined;
