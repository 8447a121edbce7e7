import { type Order, order, ordersIn } from '../records/order';
import type { World } from '../server/World';
import { startDeal } from '../services/assets/deals';
import { listingOf } from '../services/assets/listings';
import { soldItem } from '../services/secondHand/buy';
import { changeListing, listingForBuyers } from '../services/secondHand/personalListings';
import { ordered } from './customerShopping';

const DAY = 24 * 3600;

/** An order of each kind whose page looks different: medicines, farm goods, food at a pickup point, all received, bought from people; and a deal. */
export function addOrderKinds(world: World, customerId: string): void {
  const add = (number: string, days: number, fields: Partial<Order>) => {
    const [placedAt, changedAt] = [days, days / 2].map((ago) => world.timeIn(-ago * DAY));
    ordersIn(world).push(order({ number, customerId, placedAt, changedAt, ...fields }));
  };

  add('MRV-104310', 11, {
    state: 'PREPARING',
    items: ordered(world, { 'paracetamol-20-tablets--family-pharmacy': 2 }),
  });
  add('MRV-104311', 12, {
    state: 'SETTLEMENT_ELIGIBLE',
    items: ordered(world, { 'maize-flour-2-kg--kasozi': 3, 'sugar-1-kg--kasozi': 2 }),
  });
  add('MRV-104313', 0.1, {
    state: 'OUT_FOR_DELIVERY',
    items: ordered(world, { 'maize-seed-2-kg--jinja-farm': 3, 'hand-hoe--jinja-farm': 2 }),
  });
  const atPickupPoint = { fulfilment: 'PICKUP', stationId: 'pudo-wandegeya' } as const;
  add('MRV-104314', 0.05, {
    state: 'READY_FOR_PICKUP',
    collectable: true,
    ...atPickupPoint,
    items: ordered(world, { rolex: 2, kikomando: 1 }),
  });
  const phone = listingForBuyers(world, 'used-phone');
  changeListing(phone, { state: 'SOLD' });
  add('MRV-104312', 13, {
    state: 'READY_FOR_PICKUP',
    ...atPickupPoint,
    isSecondHand: true,
    items: [soldItem(world, phone)],
  });

  const listing = listingOf(world, { listingId: 'toyota-harrier-2009' });
  const deal = startDeal(world, listing, { buyerId: customerId, price: '44500000' });
  deal.paymentState = 'CAPTURED';
  for (const step of deal.steps.slice(0, 3)) step.state = 'ACCEPTED';
}
