import type { SavedPlace } from '../../records/shopper';
import { wayToWard } from '../../samples/wardPoints';
import { stateOf, type World } from '../../server/World';
import type { Load } from './cartLoad';
import { carriesHeavy } from './deliveryPrices';

export type Door = Pick<SavedPlace, 'latitude' | 'longitude'>;

/** Whether quotes say what made their price, and what each kilometre adds to it; neither in most worlds. */
export const toldFactorsIn = stateOf(() => ({ isTold: false, perKilometre: 0 }));

/** The way from all shops to this door and back, in kilometres. */
function wayTo({ latitude, longitude }: Door, { shops }: Load): number {
  const way = [...shops.values()].reduce((sum, { wardId }) => sum + 2 * wayToWard(wardId, [latitude, longitude]), 0);
  return Math.ceil(way);
}

/** On what the price of a delivery depends: its way, and the weight that goods name unless one vehicle carries it. */
export function priceFactors(load: Load, { request, door }: { request: Record<string, unknown>; door: Door }): string {
  const way = `Price for ${wayTo(door, load)} km, there and back`;
  return load.kilograms === 0 || carriesHeavy(request, load) ? `${way}.` : `${way}, and ${load.kilograms} kg.`;
}

/** What the way to this door adds to the price. */
export function wayExtra(world: World, door: Door, load: Load): number {
  const { perKilometre } = toldFactorsIn(world);
  return perKilometre > 0 ? perKilometre * wayTo(door, load) : 0;
}
