import { MARK_IS_LOOSE } from '@marevo/ui';
import { isOneRestaurant, isPartsOrBuild } from '../../cart/cartKind';
import { missingInPlace, type PlaceForm } from '../../places/placeForm';
import { isDelivery, isLocating, isMerchantDelivery, missesPlaceDetails, missesSlot } from './checkoutChoices';
import { type CheckoutFacts, isRead, type OrderProgress } from './checkoutFacts';
import { foodCartKey, foodPriceKey, foodQuoteKey, foodTotalsAgree } from './foodKeys';

/**
 * For most goods, users read this after a tap on the button. For food, parts and building materials, the button stays
 * closed until a time is chosen.
 */
export const SLOT_MISSING = 'Choose a delivery day and time, or another delivery option.';

/** How often the user was led to each part of the checkout, as something was missing there. */
export const NOTHING_MISSED = {
  way: 0,
  place: 0,
  placeDetails: 0,
  time: 0,
  service: 0,
  vehicle: 0,
  discount: 0,
  receiver: 0,
};

export type MissedPart = keyof typeof NOTHING_MISSED;

export interface Blocker {
  text: string;
  /** Where the user puts it right. Left out if it passes by itself, or has no place of its own. */
  part?: MissedPart;
}

/** At a pickup point there is nothing more to choose. */
const ANOTHER_WAY: Blocker = { text: 'Choose another way to get your order.', part: 'way' };

const PRICING: Blocker = { text: 'Working out the delivery total…' };

const hasItems = ({ cart }: CheckoutFacts) => (cart?.items?.length ?? 0) > 0;

/** Whether the price on screen is the server's, whole and in force. Food is ordered at no other price. */
export function isFoodPriced({ online, choices, pricing, quote, reads }: CheckoutFacts): boolean {
  if (!online || !isRead(reads.pricing) || foodPriceKey(pricing) === null) return false;
  if (!isDelivery(choices)) return true;
  const byMerchant = isMerchantDelivery(choices);
  return isRead(reads.quote) && foodQuoteKey(quote, byMerchant) !== null && foodTotalsAgree(pricing, quote, byMerchant);
}

/** The food, its price and its delivery are known, and no earlier order of food may be on its way. */
export function isFoodReady(facts: CheckoutFacts, progress: OrderProgress): boolean {
  const isFree = progress.knowsFoodInFlight && progress.foodCartInFlight === undefined;
  return isFree && foodCartKey(facts.cart) !== null && isFoodPriced(facts);
}

function isFoodBlocked(facts: CheckoutFacts, progress: OrderProgress): boolean {
  const { cart, choices, reads } = facts;
  if (!isFoodReady(facts, progress)) return true;
  return !isOneRestaurant(cart) || !isRead(reads.cart) || missesSlot(choices);
}

/** The delivery that was asked for can be had, at the price of the quote. */
export function isQuoteUsable({ choices, quote }: Pick<CheckoutFacts, 'choices' | 'quote'>): boolean {
  if (!quote || quote.vehicle_choice_required || quote.requested_service_unavailable) return false;
  return !isMerchantDelivery(choices) || quote.merchant_provided_delivery?.available === true;
}

/** Whether the goods and prices on screen are what the server told last. */
export function isPartsOrBuildReady(facts: CheckoutFacts, { isUnclear }: OrderProgress): boolean {
  const { online, cart, choices, reads } = facts;
  if (!online || isUnclear || !cart?.cart || !isRead(reads.cart) || !isRead(reads.pricing)) return false;
  if (!isDelivery(choices)) return true;
  return isRead(reads.quote) && isQuoteUsable(facts) && !missesSlot(choices);
}

/** Whether "Continue to payment" may be tapped. */
export function canOrder(facts: CheckoutFacts, progress: OrderProgress): boolean {
  const { kind, choices } = facts;
  if (progress.isRunning || progress.isUnclear || progress.foodCartInFlight !== undefined) return false;
  if (facts.isPlaceChanging) return false;
  if (!hasItems(facts) || missesPlaceDetails(choices) || isLocating(choices)) return false;
  if (facts.unappliedDiscount || facts.isMarkLoose) return false;
  if (isPartsOrBuild(kind) && !isPartsOrBuildReady(facts, progress)) return false;
  if (kind === 'food' && isFoodBlocked(facts, progress)) return false;
  if (!isDelivery(choices)) return true;
  return isQuoteUsable(facts);
}

/** What is missing for the order; nothing when it is said elsewhere on the screen. */
export function blockerLine(facts: CheckoutFacts, progress: OrderProgress): Blocker | undefined {
  const { online, kind, choices, request, quote, reads } = facts;
  if (progress.isRunning) return undefined;
  if (facts.isPlaceChanging) return { text: 'Saving your place…' };
  // The facts as if all was chosen: what can still be chosen is named further down.
  const otherwise: CheckoutFacts = request
    ? {
        ...facts,
        choices: { ...choices, timing: 'ASAP' },
        quote: quote && { ...quote, vehicle_choice_required: false, requested_service_unavailable: null },
      }
    : { ...facts, choices: { ...choices, mode: 'MERCHANT' } };
  if (isPartsOrBuild(kind) && !isPartsOrBuildReady(otherwise, progress)) {
    return { text: online ? 'Check the current order and delivery price before continuing.' : 'Connect to continue.' };
  }
  if (!hasItems(facts)) return reads.cart.isSuccess ? { text: 'Your cart is empty.' } : undefined;
  if (facts.unappliedDiscount) return { text: facts.unappliedDiscount, part: 'discount' };
  if (facts.isMarkLoose) return { text: MARK_IS_LOOSE };
  if (!isDelivery(choices)) return undefined;
  if (isLocating(choices)) return { text: 'Finding your location…' };
  if (quote?.vehicle_choice_required) {
    if (choices.mode !== 'DOOR') return ANOTHER_WAY;
    // In the words above the vehicles.
    return { text: `Choose a delivery ${isPartsOrBuild(kind) ? 'price' : 'option'} to continue.`, part: 'vehicle' };
  }
  if (quote?.requested_service_unavailable) {
    return { text: 'Choose a delivery service to continue.', part: 'service' };
  }
  if (!request) {
    if (facts.isFindingPlaces) return PRICING;
    if (choices.mode === 'DOOR') return { text: 'Choose where to deliver to continue.', part: 'place' };
    if (facts.isFarFromStations) return ANOTHER_WAY;
    return { text: `Choose a ${kind === 'parts' ? 'pickup point' : 'PUDO'} to continue.`, part: 'place' };
  }
  if (missesPlaceDetails(choices)) return { text: missingDetails(choices.newPlace), part: 'placeDetails' };
  // The days come with the price, so none can be chosen before.
  if (!quote) return reads.quote.isFetching ? PRICING : undefined;
  const needsSlot = missesSlot(choices) && (kind === 'food' || isPartsOrBuild(kind));
  return needsSlot ? { text: SLOT_MISSING, part: 'time' } : undefined;
}

function missingDetails(newPlace: PlaceForm): string {
  if (!newPlace.label.trim()) return 'Choose a name for the new place to continue.';
  return (newPlace.details.wardId && missingInPlace(newPlace)) || 'Choose your area before saving this place.';
}
