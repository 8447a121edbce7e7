import { formatDate, placeText, serverNow } from '@marevo/ui';
import { isAssistedCommerce } from '../../api/clientSession';
import { placeAddress } from '../../places/placeAddress';
import { type PlaceForm, wayOf } from '../../places/placeForm';
import type { EstimateWindow } from '../../records/orders/estimateWindow';
import { joined } from '../../texts/joined';
import type { CartChoices } from '../CartChoices';
import type { Checkout } from '../useCheckout';
import { isLocating, missesSlot } from './checkoutChoices';
import type { DeliveryRequest } from './deliveryRequest';

interface OrderLine {
  /** Where the order goes, to whom and when. Empty as long as that is not known. */
  text: string;
  /** More about where that is: its address, and the way there. */
  address: string;
  /** For a delivery to a door: only where it goes, such as "To Home". */
  door?: string;
}

/** An order in a few words, made of what would be sent. `typed` is newer than the checkout, letter by letter. */
export function orderLine(
  { cart, isOnlyCodes, choices, request, optionsQuote, places }: Checkout,
  { choices: typed, receiver }: ReturnType<CartChoices['getView']>,
): OrderLine {
  if (choices.mode === 'MERCHANT' && isOnlyCodes) return { text: 'Codes come with the order', address: '' };
  if (choices.mode === 'MERCHANT') return atShops(cart?.items?.map((item) => item.merchantBusinessName) ?? []);
  if (!request || isLocating(choices)) return { text: '', address: '' };
  const recipient = receiver.recipientName.trim() || receiver.recipientPhone.trim();
  if (request.fulfillmentMode) {
    const point = pickupPoint(request, places);
    if (!point) return { text: '', address: '' };
    return { text: `${recipient ? `${recipient} collects` : 'You collect'} at ${point.name}`, address: point.address };
  }
  const saved = places.saved.find((place) => place.saved_location_id === request.deliverySavedLocationId);
  const newName = choices.savesPlace && typed.newPlace.label.trim();
  const place = saved ? saved.label : newName || 'the new place';
  const time = missesSlot(choices) ? 'day and time not chosen' : timeOf(request, optionsQuote);
  return {
    text: [recipient ? `For ${recipient}, at ${placeOfCustomer(place)}` : `To ${place}`, time]
      .filter(Boolean)
      .join(', '),
    address: saved ? placeAddress(saved) : newAddress(typed.newPlace, choices.savesPlace),
    door: `To ${place}`,
  };
}

/** "For Agnes, at Home" would read as if the order went to where Agnes lives. */
function placeOfCustomer(place: string): string {
  if (place !== 'Home') return place;
  return isAssistedCommerce() ? "the customer's Home" : 'your Home';
}

function newAddress(place: PlaceForm, isSaved: boolean): string {
  // The way to a new place is sent only if the place is saved.
  const address = placeText(place.placeName, isSaved && wayOf(place));
  // An agent's phone tells where the agent was, which may be far from where the customer wants the goods.
  const isAgents = place.captureMethod === 'GPS' && isAssistedCommerce();
  return isAgents ? joined(['Where this phone was', address], ': ') : address;
}

function atShops(names: readonly (string | null | undefined)[]): OrderLine {
  const shops = [...new Set(names)].filter(Boolean);
  if (shops.length > 1) return { text: `You collect at ${shops.length} shops`, address: shops.join(', ') };
  return { text: shops.length > 0 ? `You collect at ${shops[0]}` : '', address: '' };
}

function pickupPoint({ pudoStationId: id }: DeliveryRequest, { pickupPoints, intercity }: Checkout['places']) {
  const station = pickupPoints.find(({ station_id }) => station_id === id);
  if (station) return { name: station.operator_name, address: station.address };
  return id ? intercity.find(({ pudo_id }) => pudo_id === id) : { name: 'the nearest pickup point', address: '' };
}

/** In the server's words, such as "Tomorrow morning" and "Mon 4 Jan, 10:00 to 12:00". */
function timeOf(request: DeliveryRequest, quote: Checkout['optionsQuote']) {
  const { deliveryTiming, deliverySlotStart, deliveryService, merchantProvidedDelivery } = request;
  if (deliveryTiming === 'ASAP') {
    // These times are Marevo's own: when the merchant's team comes, nobody tells.
    const wanted = quote?.service_options?.find(({ service }) => service === deliveryService);
    return joined(['as soon as possible', !merchantProvidedDelivery && laterDay(wanted?.estimate)], ' ');
  }
  if (deliverySlotStart) return quote?.schedule_slots?.find(({ start }) => start === deliverySlotStart)?.label;
  const named = quote?.timing_options?.find(({ timing }) => timing === deliveryTiming)?.label;
  return named && named.charAt(0).toLowerCase() + named.slice(1);
}

/**
 * The day of an order that can't come today, such as "(4 Jan 2027)". It names no hours: they move with each price, and
 * whenever this line changes, the button beside it takes no tap for a moment.
 */
function laterDay(estimate?: EstimateWindow | null): string {
  const { earliest, latest } = estimate ?? {};
  const now = serverNow();
  if (!earliest || Date.parse(earliest) <= now || formatDate(earliest) === formatDate(now)) return '';
  return `(${[...new Set([earliest, latest ?? earliest].map(formatDate))].join(' to ')})`;
}
