import type { Shopper } from '../../records/shopper';
import { wayToWard } from '../../samples/wardPoints';
import { stateOf } from '../../server/World';
import type { cartLoad } from './cartLoad';
import { doorOf } from './destinationCity';

/** Whether quotes say what made their price; they don't in most worlds. */
export const toldFactorsIn = stateOf(() => ({ isTold: false }));

/** On what the price of a delivery to this door depends: the way there and back, and the weight. */
export function priceFactors(
  customer: Shopper,
  request: Record<string, unknown>,
  { shops, kilograms }: ReturnType<typeof cartLoad>,
): string {
  const { latitude, longitude } = doorOf(customer, request);
  const way = [...shops.values()].reduce((sum, { wardId }) => sum + 2 * wayToWard(wardId, [latitude, longitude]), 0);
  return `Price for ${Math.ceil(way)} km and ${Math.max(1, kilograms)} kg.`;
}
