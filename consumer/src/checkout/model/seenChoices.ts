import { type CartKind, isPartsOrBuild } from '../../cart/cartKind';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import type { CheckoutChoices } from './checkoutChoices';

export interface DeliveryOffer {
  kind: CartKind;
  /** The answer to the choices as they are. */
  quote: DeliveryQuote;
  /** The first answer for this place and cart. */
  isFirst: boolean;
}

/**
 * The choices for the door, without those that have no control beside this offer: what can't be seen is not ordered. A time that
 * is gone is asked for.
 */
export function seenChoices(choices: CheckoutChoices, { kind, quote, isFirst }: DeliveryOffer): CheckoutChoices {
  const { vehicle, isForLoad, timing, day, slotStart, service } = choices;
  const vehicles = quote.vehicle_options ?? [];
  const times = quote.timing_options ?? [];
  const slots = quote.schedule_slots ?? [];
  const services = quote.service_options ?? [];

  // Where vehicles are listed, they take the place of the other controls. The answer to one of them may list none.
  const isListed = vehicles.length > 0;
  const keepsVehicle = isListed
    ? vehicles.some(({ preference }) => preference === vehicle)
    : !isFirst || (!isForLoad && hasOwnControl(vehicle, kind));
  const keepsTime = ['ASAP', 'SCHEDULED', ...times.map((one) => one.timing)].includes(timing);

  const seen: Partial<CheckoutChoices> = {
    ...(isListed && { riders: '2' }),
    ...(isListed && !isPartsOrBuild(kind) && { doorService: 'EXPRESS' }),
    ...(!keepsVehicle && { vehicle: 'AUTO', isForLoad: false }),
    // Whoever wanted another one does not get the order at once.
    ...(!keepsTime && { timing: 'SCHEDULED' }),
    ...(!slots.some((one) => one.day === day) && { day: undefined }),
    ...(!slots.some(({ start }) => start === slotStart) && { slotStart: undefined }),
    ...(!services.some((one) => one.service === service) && { service: 'STANDARD' }),
  };
  const isSame = (Object.keys(seen) as (keyof CheckoutChoices)[]).every((name) => choices[name] === seen[name]);
  return isSame ? choices : { ...choices, ...seen };
}

/** Whether the vehicle can be chosen where none are listed: most goods have a field for it, and food one for its riders. */
const hasOwnControl = (vehicle: string, kind: CartKind): boolean =>
  kind === 'food' ? vehicle === 'TWO_MOTORCYCLES' : !isPartsOrBuild(kind);
