import type { World } from '../../server/World';
import { type Load, loadWithout } from './cartLoad';
import { carriesHeavy, deliveryPrice, FREE_DELIVERY_FROM, roadPrice, serviceExtra } from './deliveryPrices';
import { type Door, wayExtra } from './priceFactors';
import { goodsIn } from './pricing';

interface Way {
  /** What the customer has chosen, such as a vehicle. */
  request: Record<string, unknown>;
  /** The point itself: an order needs its price for longer than its customer keeps the saved place. */
  door: Door;
  /** What the night adds. */
  night: number;
}

/** What it costs to bring a load. */
export function loadPrice(world: World, load: Load, { request, door, night }: Way): number {
  if (load.shops.size === 0) return 0;
  if (request.fulfillmentMode) return deliveryPrice(request);
  const road = carriesHeavy(request, load) ? 0 : roadPrice(load);
  return deliveryPrice(request) + road + wayExtra(world, door, load) + night;
}

/** The shops that pay for the delivery of their own goods: before codes and taxes, these cost enough. */
const payingShops = ({ goods }: Load): string[] =>
  Object.entries(FREE_DELIVERY_FROM).flatMap(([id, from]) =>
    goodsIn({ lines: goods.filter(({ shop }) => shop.id === id) }) >= from ? id : [],
  );

/**
 * What the customer pays to have a load brought, `without` the goods of cancelled shops. It is as much as if the shops
 * that pay for their own goods sent nothing. These shops pay for the usual service only: a faster one is the customer's
 * own wish.
 */
export function customersPrice(
  world: World,
  load: Load,
  { without = [], ...way }: Way & { without?: string[] },
): number {
  const left = loadWithout(load, [...without, ...payingShops(load)]);
  const prices = [loadPrice(world, left, way)];
  // A vehicle that was chosen only for what is gone is needed no more. Otherwise it was the customer's own wish.
  if (load.needsVehicle ? !left.needsVehicle : load.isLarge && !left.isLarge) {
    const request = { ...way.request, deliveryVehiclePreference: 'MOTORCYCLE' };
    prices.push(loadPrice(world, left, { ...way, request }));
  }
  const isBrought = loadWithout(load, without).shops.size > 0;
  return Math.max(isBrought ? serviceExtra(way.request) : 0, Math.min(...prices));
}

/**
 * How much less the customer pays for a load without all of these shops together. What each of them saves doesn't add
 * up: two shops may need a van only together.
 */
export const savedWithout =
  (world: World, load: Load, way: Way) =>
  (without: string[]): number =>
    customersPrice(world, load, way) - customersPrice(world, load, { ...way, without });
