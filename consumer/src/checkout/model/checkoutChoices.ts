import { formatDate, serverNow } from '@marevo/ui';
import type { LatLng } from '../../api/calls/mapping';
import type { PickupPoint } from '../../places/lastDeliveryChoice';
import {
  formFor,
  isAbout,
  missingInPlace,
  type PlaceForm,
  type PlaceFormAction,
  placeBody,
  placeForm,
  withoutPosition,
} from '../../places/placeForm';
import { type DeliveryOffer, seenChoices } from './seenChoices';

/** Brought to a place, brought to a pickup point, collected from the merchant, or waiting in the customer's city. */
export type DeliveryMode = 'DOOR' | 'PUDO' | 'MERCHANT' | 'PUDO_TRANSFER';

/** The place that is being added, in place of a saved one. */
export const NEW_PLACE = 'NEW';

/** Choices that have no action of their own: `set` changes them. */
interface FreeChoices {
  /** One of `VEHICLES`. */
  vehicle: string;
  /** The vehicle was chosen by its price, for what is in the cart now. */
  isForLoad: boolean;
  /** The user has chosen a vehicle, also if it is not offered any more. */
  isVehicleTapped: boolean;
  /** How many riders, as typed. */
  riders: string;
  /** Straight to the door, or "SAME_DAY" through a pickup point. */
  doorService: string;
  timing: string;
  service: string;
}

export interface CheckoutChoices extends FreeChoices {
  mode: DeliveryMode;
  /** When the mode or the place was last tapped: only what was chosen later, such as on "My places", may change them. */
  chosenAt: number;
  /** The latest search for the agent's own position, for which the order waits. "failed": it found nothing. */
  search?: object | 'failed';
  /** A saved place or `NEW_PLACE`; null: the user has to choose. Until one is tapped, `placeInUse` finds it. */
  placeId?: string | null;
  /** How often "Deliver here" has found the agent. */
  timesFound: number;
  /** The saved place at which "Deliver here" has found the agent. */
  foundId?: string;
  /**
   * The goods for which somebody was named who receives them, as the key of their cart. As long as the cart holds just
   * these, the steps of a delivery stay, even if the phone learns only now that codes are bought: the user may still be
   * typing there.
   */
  receivedGoods?: string;
  newPlace: PlaceForm;
  /** The new place is saved with the order; otherwise it is used once. */
  savesPlace: boolean;
  /** When "Tomorrow morning" was tapped: after midnight, it means another day. */
  timedAt?: number;
  /** The pickup point that was tapped. */
  stationId?: string;
  /** The pickup point of the last order. It counts until one is tapped. */
  lastStationId?: string;
  /** What the phone has kept of that point. It stays on offer after another place was looked for. */
  lastStation?: PickupPoint;
  /** The user has to tap a pickup point: none is taken by itself, since the order was not meant for the nearest one. */
  asksStation?: boolean;
  intercityId?: string;
  /** The merchant's own team is wanted. That counts only for the door; see `isMerchantDelivery`. */
  byMerchant: boolean;
  day?: string;
  slotStart?: string;
}

const USUAL_SERVICE = { doorService: 'EXPRESS', service: 'STANDARD' };

const USUAL_DELIVERY = {
  ...USUAL_SERVICE,
  byMerchant: false,
  vehicle: 'AUTO',
  isForLoad: false,
  isVehicleTapped: false,
  riders: '2',
  timing: 'ASAP',
};

export const FIRST_CHOICES: CheckoutChoices = {
  ...USUAL_DELIVERY,
  mode: 'DOOR',
  chosenAt: 0,
  timesFound: 0,
  newPlace: formFor(),
  savesPlace: false,
};

export type CheckoutAction =
  | { type: 'opened' }
  /** A meal has taken the place of goods, or the reverse. */
  | { type: 'otherKind' }
  | { type: 'set'; change: Partial<FreeChoices> }
  | { type: 'mode'; mode: DeliveryMode }
  | { type: 'place'; placeId: string | null }
  /** A receiver is named, who waits where the order goes now: the way, place and pickup point count as tapped. */
  | { type: 'receiver'; goods: string; placeId?: string | null; stationId?: string }
  | { type: 'newPlace'; change: PlaceFormAction }
  | { type: 'savesPlace'; wanted: boolean; label: string }
  /** Without a search, the last one no longer counts. */
  | { type: 'search'; search?: object }
  /** The answer to a search, with the place that is saved there; without a point, it found nothing. */
  | { type: 'here'; point?: LatLng; savedId?: string; search?: object }
  /** The user has left the page, and so has read that the search found nothing. */
  | { type: 'hereRead' }
  /** The new place was saved, and the saved places were read again. */
  | { type: 'placeSaved'; placeId: string }
  | { type: 'station'; stationId: string }
  | { type: 'intercity'; stationId: string }
  | { type: 'byMerchant'; wanted: boolean }
  | { type: 'day'; day?: string }
  | { type: 'slot'; start?: string }
  | { type: 'remembered'; mode: DeliveryMode; stationId?: string; station?: PickupPoint; chosenAt?: number }
  | { type: 'offered'; offer: DeliveryOffer }
  /** The server refuses the choices that were kept, and nothing on screen can change them. */
  | { type: 'refused' };

const NO_SLOT = { day: undefined, slotStart: undefined };

/** Another place has pickup points of its own. */
const NO_STATION = { stationId: undefined, lastStationId: undefined };

const HOUR_MS = 60 * 60_000;
/** How long the agent's position counts: later, they stand elsewhere. */
const POSITION_COUNTS_MS = HOUR_MS;
/**
 * How long a tapped place counts. Later, nobody remembers where the order was to go: it may have been begun for another
 * customer of this name.
 */
const PLACE_COUNTS_MS = 12 * HOUR_MS;

/**
 * In whatever order taps and answers come, the choices fit together. What was tapped is only replaced by another tap:
 * if it no longer holds, the user is asked. Defaults are for what nobody has tapped.
 */
export function checkoutChoices(state: CheckoutChoices, action: CheckoutAction): CheckoutChoices {
  switch (action.type) {
    case 'opened': {
      const timed = isTimingOver(state) ? { ...state, ...NO_SLOT, timing: 'SCHEDULED' } : state;
      const age = serverNow() - state.chosenAt;
      const isMoved = age >= POSITION_COUNTS_MS;
      const newPlace = isMoved ? withoutPosition(state.newPlace) : state.newPlace;
      const isFound = isMoved && Boolean(state.placeId) && state.placeId === state.foundId;
      const isLeft = isFound || (newPlace !== state.newPlace && state.placeId === NEW_PLACE);
      const isOld = age >= PLACE_COUNTS_MS && Boolean(state.placeId || state.stationId);
      if (isLeft || isOld) return askingWhereTo({ ...timed, newPlace });
      return newPlace === state.newPlace ? timed : { ...timed, newPlace };
    }
    case 'otherKind':
      // Nobody has chosen yet how to get these goods. The place and the receiver stay.
      return { ...state, ...USUAL_DELIVERY, ...NO_SLOT, mode: 'DOOR' };
    case 'set': {
      const { vehicle, timing, service, doorService } = action.change;
      const byMarevo = Boolean(service || doorService) && { byMerchant: false };
      const byTap = vehicle && { isForLoad: false, isVehicleTapped: vehicle !== 'AUTO' };
      return { ...state, ...byTap, ...byMarevo, ...action.change, ...(isOfItsDay(timing) && { timedAt: serverNow() }) };
    }
    case 'mode': {
      // A tap on the way that is chosen already lets the search for the agent's position go on.
      const search = action.mode === state.mode ? state.search : undefined;
      return { ...state, mode: action.mode, search, chosenAt: serverNow() };
    }
    case 'place': {
      // A tap on the chosen place gives it up, but while the agent is looked for, it keeps that place.
      const placeId = isLocating(state) && !action.placeId ? state.placeId : action.placeId;
      const isOther = placeId !== state.placeId;
      const tapped = { placeId, foundId: undefined, search: undefined, chosenAt: serverNow() };
      return { ...state, ...tapped, ...(isOther && NO_STATION) };
    }
    case 'receiver': {
      const { placeId = action.placeId, stationId = action.stationId } = state;
      const isSame = placeId === state.placeId && stationId === state.stationId;
      const chosenAt = (isSame && state.chosenAt) || serverNow();
      return { ...state, placeId, stationId, chosenAt, receivedGoods: action.goods };
    }
    case 'newPlace': {
      const newPlace = placeForm(state.newPlace, action.change);
      const isTapped = action.change.type === 'point' && { search: undefined, chosenAt: serverNow() };
      return { ...state, newPlace, ...isTapped, ...(newPlace.point !== state.newPlace.point && NO_STATION) };
    }
    case 'savesPlace': {
      const { label, isNameProposed } = state.newPlace;
      const isNamed = label.trim() !== '' && !isNameProposed;
      const newPlace = { ...state.newPlace, ...(!isNamed && { label: action.label, isNameProposed: true }) };
      return { ...state, savesPlace: action.wanted, newPlace, search: undefined };
    }
    case 'search':
      return { ...state, search: action.search, foundId: undefined, chosenAt: serverNow() };
    case 'here': {
      // The user has chosen something else since the search began.
      if (action.search !== state.search) return state;
      if (!action.point) return { ...state, search: 'failed' };
      const captured = placeForm(state.newPlace, { type: 'captured', method: 'GPS' });
      const moved = placeForm(captured, { type: 'point', point: action.point });
      const isSameSpot = isAbout(state.newPlace, action.point);
      const newPlace = isSameSpot ? moved : { ...moved, label: '' };
      const savesPlace = state.savesPlace && isSameSpot;
      const foundId = savesPlace ? undefined : action.savedId;
      // `chosenAt` stays that of the search: what was tapped on "My places" since then counts more.
      const timesFound = state.timesFound + 1;
      const place = { timesFound, newPlace, savesPlace, foundId, placeId: foundId ?? NEW_PLACE, ...NO_STATION };
      return { ...state, ...place, search: undefined, mode: 'DOOR' };
    }
    case 'hereRead':
      return state.search === 'failed' ? { ...state, search: undefined } : state;
    case 'placeSaved':
      return { ...state, placeId: action.placeId, newPlace: formFor(), savesPlace: false };
    case 'station':
      return { ...state, stationId: action.stationId, asksStation: undefined, chosenAt: serverNow() };
    case 'intercity':
      return { ...state, intercityId: state.intercityId === action.stationId ? undefined : action.stationId };
    case 'byMerchant':
      // These services are Marevo's own. A vehicle and a time can be wanted from the merchant, too.
      return { ...state, byMerchant: action.wanted, ...(action.wanted && USUAL_SERVICE) };
    case 'day':
      return { ...state, day: action.day, slotStart: undefined };
    case 'slot':
      return { ...state, slotStart: action.start };
    case 'remembered': {
      const { mode, stationId, station, chosenAt = 0 } = action;
      if (chosenAt < state.chosenAt) return state;
      // Another place was chosen on "My places" since.
      const place = chosenAt > state.chosenAt && { placeId: undefined, stationId: undefined, search: undefined };
      return { ...state, mode, chosenAt, ...place, lastStationId: stationId, lastStation: station };
    }
    case 'offered':
      return state.mode === 'DOOR' ? seenChoices(state, action.offer) : state;
    case 'refused':
      // If the chosen time is gone, the user chooses another one: they did not want the order at once.
      return {
        ...state,
        ...(!state.slotStart && {
          ...USUAL_DELIVERY,
          // A user whose van was refused is asked for another vehicle: the only one left may cost twice as much.
          isVehicleTapped: state.isVehicleTapped,
          timing: state.timing === 'ASAP' ? 'ASAP' : 'SCHEDULED',
        }),
        ...NO_SLOT,
      };
  }
}

const askingWhereTo = (choices: CheckoutChoices): CheckoutChoices => ({
  ...choices,
  search: undefined,
  placeId: null,
  ...NO_STATION,
  asksStation: true,
});

/** If the user left before the agent was found, they are asked where to deliver: it was not to go "Home". */
export const withoutSearch = (choices: CheckoutChoices): CheckoutChoices =>
  choices.search ? askingWhereTo(choices) : choices;

/** They differ at most in the words of the new place, and not in what is still missing there. */
export function areAlikeButWords(one: CheckoutChoices, other: CheckoutChoices): boolean {
  const [place, otherPlace] = [one.newPlace, other.newPlace];
  if (place.point !== otherPlace.point || missingInPlace(place) !== missingInPlace(otherPlace)) return false;
  const names = Object.keys({ ...one, ...other }) as (keyof CheckoutChoices)[];
  return names.every((name) => name === 'newPlace' || Object.is(one[name], other[name]));
}

/** The agent's position is still being looked for. Until it is found, the order would go elsewhere. */
export const isLocating = ({ search }: CheckoutChoices): boolean => typeof search === 'object';

/** The merchant's own team brings orders only to the door. */
export const isMerchantDelivery = ({ mode, byMerchant }: CheckoutChoices): boolean => mode === 'DOOR' && byMerchant;

/** A place that is to be saved needs a name and an area. */
export const missesPlaceDetails = ({ mode, placeId, savesPlace, newPlace }: CheckoutChoices): boolean =>
  mode === 'DOOR' && placeId === NEW_PLACE && savesPlace && !placeBody(newPlace);

export const isDelivery = ({ mode }: CheckoutChoices): boolean => mode !== 'MERCHANT';

/** A day was asked for, but no time yet. */
export const missesSlot = ({ mode, timing, slotStart }: CheckoutChoices): boolean =>
  mode === 'DOOR' && timing === 'SCHEDULED' && !slotStart;

/** Whether a timing depends on the day on which it is chosen, such as "Tomorrow morning". */
const isOfItsDay = (timing = 'ASAP') => timing !== 'ASAP' && timing !== 'SCHEDULED';

/** Whether such a timing was chosen on another day, as clocks in Kampala go. */
export const isTimingOver = ({ mode, timing, timedAt }: CheckoutChoices): boolean =>
  mode === 'DOOR' && isOfItsDay(timing) && formatDate(timedAt) !== formatDate(serverNow());
