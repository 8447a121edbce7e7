import type { PlaceCaptureMethod } from '@marevo/ui';
import type { LatLng, PlaceArea } from '../api/calls/mapping';
import type { SavedLocation } from '../api/calls/savedLocations';
import { isAssistedCommerce } from '../api/clientSession';
import { type AddressDetails, detailsBody, detailsFrom } from './addressDetails';
import { distance, formatLatLng, isSamePoint, toLatLng } from './latLng';
import { USUAL_NAMES } from './usualNames';

/** A place while it is added or changed. */
export interface PlaceForm {
  /** The saved place that is changed; none while one is added. */
  place?: SavedLocation;
  label: string;
  /** The name was proposed, and nobody has tapped it. It is dropped once the phone's own position is taken. */
  isNameProposed?: boolean;
  point?: LatLng;
  details: AddressDetails;
  /**
   * The point for which the way there was typed. As long as no way is typed, the chosen point. Left out if the way was
   * typed before any point was chosen: it then belongs to the next one.
   */
  wayTo?: LatLng;
  /** What the map calls the point. */
  placeName?: string;
  /** How the point was chosen; left out as long as the saved point stands. */
  captureMethod?: PlaceCaptureMethod;
  /** Tells one opened form from the next: all that is typed into one is about the same place. */
  draft?: object;
  /** The user named the area, so the map's guess no longer counts. */
  areaIsOwn: boolean;
  /** The area in which the point lies, as the map says; left out until it has answered. */
  mapWardId?: string;
}

export type PlaceFormAction =
  | { type: 'label'; label: string }
  | { type: 'point'; point: LatLng }
  | { type: 'captured'; method: PlaceCaptureMethod }
  | { type: 'named'; placeName?: string }
  | { type: 'areaFound'; area?: PlaceArea }
  | { type: 'details'; details: AddressDetails }
  /** Whether the way there leads to the new point, too. */
  | { type: 'wayAnswered'; fits: boolean }
  | { type: 'readAgain'; place: SavedLocation };

export const formFor = (place?: SavedLocation, label = ''): PlaceForm =>
  place
    ? {
        place,
        label: place.label,
        point: toLatLng(place),
        details: detailsFrom(place),
        wayTo: toLatLng(place),
        placeName: place.reverse_geocoded_text ?? undefined,
        areaIsOwn: true,
      }
    : // On their own phone, customers mostly stand at home: there, the proposed "Home" counts as if they had tapped it.
      { label, isNameProposed: isAssistedCommerce(), details: {}, areaIsOwn: false };

export const placeForm = (form: PlaceForm, action: PlaceFormAction): PlaceForm =>
  changed({ ...form, draft: form.draft ?? {} }, action);

function changed(form: PlaceForm, action: PlaceFormAction): PlaceForm {
  switch (action.type) {
    case 'label':
      return { ...form, label: action.label, isNameProposed: false };
    case 'point': {
      // The user may ask for their position twice at one spot. Its area is known by then, and stays.
      if (isSamePoint(form.point, action.point)) return form;
      const { wayTo = action.point } = form;
      const moved = { ...form, point: action.point, wayTo: wayOf(form) ? wayTo : action.point, mapWardId: undefined };
      const isSameSpot = !form.point || distance(form.point, action.point) <= SAME_SPOT_M;
      // An older place may have no area to keep.
      if (form.areaIsOwn && form.details.wardId && isSameSpot) return moved;
      return { ...moved, details: { ...form.details, wardId: '' }, areaIsOwn: false };
    }
    case 'captured': {
      // A proposed name doesn't fit where the agent stands: saved as "Home", it would get the customer's next order.
      const isNameless = form.isNameProposed && action.method === 'GPS';
      return { ...form, captureMethod: action.method, ...(isNameless && { label: '' }) };
    }
    case 'named':
      return { ...form, placeName: action.placeName };
    case 'areaFound': {
      const mapWardId = action.area?.wardId ?? undefined;
      const isWanted = !form.areaIsOwn && !form.details.wardId && mapWardId;
      return { ...form, mapWardId, ...(isWanted && { details: { ...form.details, wardId: mapWardId } }) };
    }
    case 'details': {
      const isOther = (action.details.wardId ?? '') !== (form.details.wardId ?? '');
      const typed = { ...form, details: action.details, areaIsOwn: form.areaIsOwn || isOther };
      return wayOf(typed) === wayOf(form) ? typed : { ...typed, wayTo: form.point };
    }
    case 'wayAnswered': {
      const details = action.fits ? form.details : { ...form.details, deliveryInstructions: '' };
      return { ...form, details, wayTo: form.point };
    }
    case 'readAgain':
      return laidOver(form, action.place);
  }
}

/** The way there, as typed. */
export const wayOf = ({ details }: PlaceForm): string => details.deliveryInstructions ?? '';

/**
 * Up to this distance, it is the same spot: a phone finds it a little elsewhere each time, and users correct a mark.
 */
const SAME_SPOT_M = 150;

/** Whether what was typed belongs to this point. */
export const isAbout = ({ wayTo }: PlaceForm, point: LatLng): boolean =>
  !wayTo || distance(wayTo, point) <= SAME_SPOT_M;

/** The way there was typed for another point, and nobody has said yet whether it still leads there. */
export const isWayInDoubt = (form: PlaceForm): boolean =>
  wayOf(form).trim() !== '' && form.point !== undefined && !isAbout(form, form.point);

type DetailName = keyof AddressDetails;

/** Keeps what was typed, and takes all else from the place as somebody else has changed it meanwhile. */
function laidOver(form: PlaceForm, place: SavedLocation): PlaceForm {
  const [before, now] = [formFor(form.place), formFor(place)];
  const label = form.label === before.label ? now.label : form.label;
  const typed = Object.entries(form.details).filter(([name, text]) => text !== before.details[name as DetailName]);
  const details = { ...now.details, ...Object.fromEntries(typed) };
  if (!form.captureMethod) return { ...now, draft: form.draft, label, details };
  // The user has chosen another point, so the form's own area counts, even if it is the same as before.
  const laid = { ...form, place, label, details: { ...details, wardId: form.details.wardId } };
  return wayOf(laid) === wayOf(form) ? laid : { ...laid, wayTo: now.wayTo };
}

/** Drops the agent's own position, since they stand elsewhere later. What was typed or chosen on the map stays. */
export function withoutPosition(form: PlaceForm): PlaceForm {
  if (form.captureMethod !== 'GPS') return form;
  const { point, captureMethod, placeName, mapWardId, ...rest } = form;
  return { ...rest, details: { ...form.details, wardId: '' }, areaIsOwn: false };
}

/** Whether the user has begun: a new place has more than a proposed name, or the way to a saved one was changed. */
export function isBegun(form: PlaceForm): boolean {
  const { place, point, label, details } = form;
  if (place) return wayOf(form) !== wayOf(formFor(place));
  return point !== undefined || [...Object.values(details), !USUAL_NAMES.includes(label) && label].some(Boolean);
}

/** A place that was saved before the areas came may stay without one. */
export const needsArea = ({ place, captureMethod }: PlaceForm): boolean => !place || captureMethod !== undefined;

/** What its user still has to do before it can be saved. */
export function missingInPlace(form: PlaceForm): string | false {
  if (!form.point) return 'Use your location, or choose it on the map.';
  if (!form.label.trim()) return 'Give this place a name.';
  if (needsArea(form) && !form.details.wardId) return 'Choose the area.';
  return isWayInDoubt(form) && 'Say if the way there is still right.';
}

/** What is sent; nothing as long as something is missing. */
export function placeBody(form: PlaceForm) {
  const { place, point, details, captureMethod } = form;
  if (!point || missingInPlace(form)) return undefined;
  const label = form.label.trim();
  const placeName = form.placeName ?? (captureMethod ? undefined : place?.reverse_geocoded_text);
  return { label, latitude: point.lat, longitude: point.lng, ...detailsBody(details, placeName, captureMethod) };
}

/** Whether the server holds the place as it was typed. */
export function isSavedAs(saved: SavedLocation, { label, point, details }: PlaceForm): boolean {
  const held = Object.entries(detailsFrom(saved)) as [DetailName, string][];
  return (
    saved.label === label.trim() &&
    // The server keeps fewer decimals than the phone tells.
    point !== undefined &&
    formatLatLng(toLatLng(saved)) === formatLatLng(point) &&
    held.every(([name, text]) => text === (details[name]?.trim() ?? ''))
  );
}
