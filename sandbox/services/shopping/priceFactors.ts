import type { Shopper } from '../../records/shopper';
import { wayToWard } from '../../samples/wardPoints';
import { stateOf, type World } from '../../server/World';
import type { cartLoad } from './cartLoad';
import { doorOf } from './destinationCity';

type Load = ReturnType<typeof cartLoad>;

/** Whether quotes say what made their price, and what each kilometre adds to it; neither in most worlds. */
export const toldFactorsIn = stateOf(() => ({ isTold: false, perKilometre: 0 }));

/** The way from all shops to this door and back, in kilometres. */
function wayTo(customer: Shopper, request: Record<string, unknown>, { shops }: Load): number {
  const { latitude, longitude } = doorOf(customer, request);
  const way = [...shops.values()].reduce((sum, { wardId }) => sum + 2 * wayToWard(wardId, [latitude, longitude]), 0);
  return Math.ceil(way);
}

/** On what the price of a delivery to this door depends: the way there and back, and the weight. */
export const priceFactors = (customer: Shopper, request: Record<string, unknown>, load: Load): string =>
  `Price for ${wayTo(customer, request, load)} km and ${Math.max(1, load.kilograms)} kg.`;

/** What the way to this door adds to the price. */
export function wayExtra(world: World, customer: Shopper, request: Record<string, unknown>, load: Load): number {
  const { perKilometre } = toldFactorsIn(world);
  return perKilometre > 0 ? perKilometre * wayTo(customer, request, load) : 0;
}
