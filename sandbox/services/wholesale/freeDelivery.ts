/*
 * Decides whether a shop delivers for nothing, both as terms for a buyer to read and as a yes or
 * no for one order. Both answers begin with freeDeliveryOf and share isFor, which checks the
 * regular buyer's condition. The view judges by the buyer's city, the order by its actual
 * destination and the value of its goods.
 */
import { CITIES } from '../../records/places';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { type WholesaleProfile, wholesaleProfilesIn } from '../../records/wholesaleProfile';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import type { World } from '../../server/World';
import { destinationCity } from './delivery';
import { buyerCity, money, relationshipOf } from './offers';
import { goodsTotal } from './orders';

type FreeDelivery = WholesaleProfile['free_delivery'];

/** The free delivery of shops without a profile. */
const USUAL: Partial<Record<string, FreeDelivery>> = {
  owino: {
    offered: true,
    min_order_value: money(200_000),
    city_ids: ['kampala'],
    pudo_station_ids: [],
    relationship_only: false,
    terms: 'Orders before noon come the same day.',
  },
};

/** On which terms a shop brings goods for nothing, if it does. */
export function freeDeliveryOf(world: World, shopId: string): FreeDelivery | undefined {
  const profile = wholesaleProfilesIn(world).get(shopId);
  // A profile replaces the usual terms completely, so a shop whose profile offers nothing does not
  // fall back to USUAL.
  const terms = profile ? profile.free_delivery : USUAL[shopId];
  return terms?.offered ? terms : undefined;
}

const citiesOf = ({ city_ids }: FreeDelivery) => CITIES.filter(({ id }) => city_ids.includes(id));
const pointsOf = ({ pudo_station_ids }: FreeDelivery) =>
  PICKUP_POINTS.filter(({ id }) => pudo_station_ids.includes(id));

/**
 * Also true for a shop without any terms, so callers must check first that there are some. Terms
 * for regular buyers need an active relationship that itself grants free delivery.
 */
const isFor = (world: World, businessId: string, shopId: string) =>
  !freeDeliveryOf(world, shopId)?.relationship_only || !!relationshipOf(world, businessId, shopId)?.freeDelivery;

/** The terms as a buyer reads them. */
export function freeDeliveryView(world: World, businessId: string, shopId: string) {
  const terms = freeDeliveryOf(world, shopId);
  if (!terms) return null;
  const [cities, points] = [citiesOf(terms), pointsOf(terms)];
  // One pickup point is enough, in whatever city, since the buyer can choose it as the
  // destination.
  const isNear = points.length > 0 || cities.some(({ name }) => name === buyerCity(world, businessId));
  return {
    available_to_you: isNear && isFor(world, businessId, shopId),
    min_order_value: terms.min_order_value,
    cities: cities.map(({ name }) => ({ name })),
    pudo_stations: points.map(({ name }) => ({ operator_name: name })),
    terms: terms.terms,
  };
}

/** Whether the shop brings the goods of a draft for nothing. */
export function isBroughtFree(world: World, order: WholesaleOrder): boolean {
  const { businessId, shopId, destination } = order;
  const terms = freeDeliveryOf(world, shopId);
  if (!terms || !destination || !isFor(world, businessId, shopId)) return false;
  const isPlaceNamed =
    citiesOf(terms).some(({ name }) => name === destinationCity(world, order)) ||
    pointsOf(terms).some(({ id }) => id === destination.id);
  // The minimum is inclusive and counts goods only: with 200000.00 as the minimum, goods for
  // 200,000 pass and goods for 199,999 do not. No minimum counts as 0.
  return isPlaceNamed && goodsTotal(world, order) >= Number(terms.min_order_value ?? 0);
}
