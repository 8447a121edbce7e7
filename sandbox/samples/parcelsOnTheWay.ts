/*
 * Adds two orders whose journey matters more than their goods. Each order is built first, its
 * travel details are then attached under its id, and both are pushed into the world together. All
 * times count from the world's present, so the orders keep their age whenever the sandbox starts.
 */
import { order, ordersIn } from '../records/order';
import { travelOf } from '../records/orderTravel';
import type { World } from '../server/World';
import { ordered } from './customerShopping';

const HOUR = 3600;

/** A parcel from another city that waits at a pickup point, and a late delivery in two parts that may go elsewhere. */
export function addParcelsOnTheWay(world: World, customerId: string): void {
  const waits = order({
    number: 'MRV-104320',
    customerId,
    state: 'READY_FOR_PICKUP',
    collectable: true,
    fulfilment: 'PICKUP',
    stationId: 'pudo-wandegeya',
    placedAt: world.timeIn(-40 * HOUR),
    changedAt: world.timeIn(-2 * HOUR),
    items: ordered(world, { 'phone-with-radio-and-torch--phone-centre': 1 }),
  });
  travelOf(world, waits.id).fromCity = 'Gulu';

  const comes = order({
    number: 'MRV-104321',
    customerId,
    state: 'OUT_FOR_DELIVERY',
    placedAt: world.timeIn(-3 * HOUR),
    changedAt: world.timeIn(-HOUR),
    items: ordered(world, { 'super-rice-5-kg--kasozi': 2, 'tray-of-30-eggs--nakasero-fresh': 1 }),
  });
  // Changes the travel record in place, so other details already held there stay. The reroute
  // names a pickup point by its full id, with the `pudo-` prefix.
  Object.assign(travelOf(world, comes.id), {
    isSplit: true,
    delay: 'Heavy rain on Bombo Road.',
    reroute: {
      message: 'The rider can’t reach your street. Collect your goods nearby? You get UGX 3,000 back.',
      stationId: 'pudo-ntinda',
    },
  });
  ordersIn(world).push(waits, comes);
}
