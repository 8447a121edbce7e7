import type { World } from '../../server/World';
import { type Load, loadWithout } from './cartLoad';
import { deliveryPrice, heavyVehicles, roadPrice } from './deliveryPrices';
import { type Door, wayExtra } from './priceFactors';

interface Way {
  /** What the customer has chosen, such as a vehicle. */
  request: Record<string, unknown>;
  /** The point itself: an order needs its price for longer than its customer keeps the saved place. */
  door: Door;
  /** What the night adds. */
  night: number;
}

export const carriesHeavy = ({ deliveryVehiclePreference: wanted }: Way['request'], load: Load): boolean =>
  heavyVehicles(load).some(({ preference }) => preference === wanted);

/** What it costs to bring a load. */
export function loadPrice(world: World, load: Load, { request, door, night }: Way): number {
  if (load.shops.size === 0) return 0;
  if (request.fulfillmentMode) return deliveryPrice(request);
  const road = carriesHeavy(request, load) ? 0 : roadPrice(load);
  return deliveryPrice(request) + road + wayExtra(world, door, load) + night;
}

/**
 * How much less it costs to bring a load without all of these shops together. What each of them saves doesn't add up:
 * two shops may need a van only together.
 */
export const savedWithout =
  (world: World, load: Load, way: Way) =>
  (shops: string[]): number => {
    const left = loadWithout(load, shops);
    const prices = [loadPrice(world, left, way)];
    // A vehicle that was chosen only for what is gone is needed no more. Otherwise it was the customer's own wish.
    if (load.needsVehicle ? !left.needsVehicle : load.isLarge && !left.isLarge) {
      const request = { ...way.request, deliveryVehiclePreference: 'MOTORCYCLE' };
      prices.push(loadPrice(world, left, { ...way, request }));
    }
    return loadPrice(world, load, way) - Math.min(...prices);
  };
