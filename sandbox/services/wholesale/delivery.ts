import { CITIES } from '../../records/places';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import type { World } from '../../server/World';
import { isLiveAnimal } from '../shopping/liveAnimals';
import { packInName } from '../shopping/specialGoods';
import { buyerCity, money, offerById, shopView } from './offers';

const AUTO = { preference: 'AUTO', label: 'Marevo chooses', price: 15_000 };
const MOTORCYCLE = { preference: 'MOTORCYCLE', label: 'Motorcycle', price: 8_000 };
const PICKUP = { preference: 'PICKUP', label: 'Pickup truck', price: 35_000 };
const LORRY = { preference: 'LORRY', label: 'Lorry', price: 90_000 };

/** In kilograms: more than a motorcycle carries. */
const HEAVY = 300;

function weightOf(world: World, { lines }: WholesaleOrder): number {
  return lines.reduce((sum, { offerId, quantity }) => {
    const { name, pieces } = offerById(world, offerId);
    const pack = packInName({ name });
    return pack?.unit === 'KG' ? sum + pack.quantity * (pieces ?? 1) * quantity : sum;
  }, 0);
}

const hasAnimals = (world: World, { lines }: WholesaleOrder): boolean =>
  lines.some(({ offerId }) => isLiveAnimal(offerById(world, offerId)));

const vehiclesFor = (world: World, order: WholesaleOrder) =>
  weightOf(world, order) > HEAVY || hasAnimals(world, order) ? [PICKUP, LORRY] : [AUTO, MOTORCYCLE, PICKUP];

/**
 * What Marevo takes to bring the goods, whether the buyer or the shop pays it. Null while nobody is chosen to bring
 * them, or while a heavy draft has no vehicle that carries it.
 */
export function deliveryPrice(world: World, order: WholesaleOrder): number | null {
  const { deliveryMode, vehicle, lifecycle } = order;
  if (!deliveryMode) return null;
  if (deliveryMode === 'WHOLESALER_FREE_DELIVERY') return 0;
  const vehicles = lifecycle === 'DRAFT' ? vehiclesFor(world, order) : [AUTO, MOTORCYCLE, PICKUP, LORRY];
  return vehicles.find(({ preference }) => preference === (vehicle ?? 'AUTO'))?.price ?? null;
}

/** What the buyer pays for the delivery. */
export function deliveryFee(world: World, order: WholesaleOrder): number | null {
  const price = deliveryPrice(world, order);
  return price !== null && order.shopPaysDelivery ? 0 : price;
}

/** Where the goods of an order go. */
export function destinationCity(world: World, { destination, businessId }: WholesaleOrder): string {
  const point = destination?.type === 'PUDO_STATION' && PICKUP_POINTS.find(({ id }) => id === destination.id);
  return (point && CITIES.find(({ id }) => id === point.cityId)?.name) || buyerCity(world, businessId);
}

/** Whether Marevo can bring the goods of a draft, in what, and for how much. */
export function marevoDelivery(world: World, order: WholesaleOrder) {
  const hasPlace = order.destination !== null;
  const vehicles = vehiclesFor(world, order);
  const chosen = vehicles.find(({ preference }) => preference === (order.vehicle ?? 'AUTO'));
  const { city } = shopView(order.shopId);
  // All goods but animals travel between cities through pickup points.
  const isInterCity = hasPlace && city !== destinationCity(world, order) && !hasAnimals(world, order);
  return {
    available: hasPlace && chosen !== undefined,
    fee: chosen ? money(chosen.price) : null,
    reason: hasPlace ? null : 'Choose where the goods should go.',
    vehicle_choice_required: hasPlace && !chosen,
    vehicle_options: vehicles.map(({ preference, label, price }) => ({
      preference,
      label,
      delivery_total: money(price),
    })),
    inter_city: isInterCity,
    notices: isInterCity ? [`Goods from ${city} leave every evening and arrive the next day.`] : [],
  };
}
