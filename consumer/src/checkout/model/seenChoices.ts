import { type CartKind, isPartsOrBuild } from '../../cart/cartKind';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import type { CheckoutChoices } from './checkoutChoices';

export interface DeliveryOffer {
  kind: CartKind;
  /** The server's answer to the choices as they are. */
  quote: DeliveryQuote;
  /** The first answer for this place and cart. */
  isFirst: boolean;
}

/**
 * The choices for the door, without those that have no control beside this offer: what can't be seen is not ordered. If
 * the chosen time is gone, the user is asked for another one.
 */
export function seenChoices(choices: CheckoutChoices, { kind, quote, isFirst }: DeliveryOffer): CheckoutChoices {
  const { vehicle, isForLoad, isVehicleTapped, timing, day, slotStart, service } = choices;
  const vehicles = quote.vehicle_options ?? [];
  const times = quote.timing_options ?? [];
  const slots = quote.schedule_slots ?? [];
  const services = quote.service_options ?? [];

  // If vehicles are listed, they take the place of the other controls. Once one is chosen, the answer may list none.
  const isListed = vehicles.length > 0;
  // A vehicle that nobody tapped is taken only where there is no other: for a smaller load, it may be the dearest.
  const mayStay = isVehicleTapped || !isFirst || vehicles.length === 1;
  const keepsVehicle = isListed
    ? mayStay && vehicles.some(({ preference }) => preference === vehicle)
    : !isFirst || (!isForLoad && hasOwnControl(vehicle, kind));
  // A user who chose a van and now needs a truck is asked: it may cost twice as much.
  const needsNoTap = isFirst && !isVehicleTapped && quote.vehicle_choice_required && vehicles.length === 1;
  const onlyVehicle = needsNoTap ? vehicles[0]?.preference : undefined;
  const keepsTime = ['ASAP', 'SCHEDULED', ...times.map((one) => one.timing)].includes(timing);

  const seen: Partial<CheckoutChoices> = {
    ...(isListed && { riders: '2' }),
    ...(isListed && !isPartsOrBuild(kind) && { doorService: 'EXPRESS' }),
    ...(!keepsVehicle && { vehicle: onlyVehicle ?? 'AUTO', isForLoad: onlyVehicle !== undefined }),
    // A user who wanted another time does not get the order at once.
    ...(!keepsTime && { timing: 'SCHEDULED' }),
    ...(!slots.some((one) => one.day === day) && { day: undefined }),
    ...(!slots.some(({ start }) => start === slotStart) && { slotStart: undefined }),
    ...(!services.some((one) => one.service === service) && { service: 'STANDARD' }),
  };
  const isSame = (Object.keys(seen) as (keyof CheckoutChoices)[]).every((name) => choices[name] === seen[name]);
  return isSame ? choices : { ...choices, ...seen };
}

/**
 * Whether the vehicle can be chosen if none are listed: most goods have a field for it, and food one for its riders.
 */
const hasOwnControl = (vehicle: string, kind: CartKind): boolean =>
  kind === 'food' ? vehicle === 'TWO_MOTORCYCLES' : !isPartsOrBuild(kind);
