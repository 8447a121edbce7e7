/*
 * Gives one customer a set of orders in differing states, and one deal. Orders go through a single
 * add function bound to the world and the customer, with items built from offer ids and
 * quantities. The second-hand order and the deal start from existing listings instead, so those
 * listings must be in the world beforehand.
 */
import type { World } from '../server/World';
import { startDeal } from '../services/assets/deals';
import { listingOf } from '../services/assets/listings';
import { soldItem } from '../services/secondHand/buy';
import { changeListing, listingForBuyers } from '../services/secondHand/personalListings';
import { scheduleSlots } from '../services/shopping/scheduleSlots';
import { addOrders } from './addOrders';
import { ordered } from './customerShopping';

/**
 * An order of each kind whose page looks different: medicines, farm goods, food at a pickup point, all received, bought from people,
 * for somebody else on a chosen day, collected at the shop, nothing to carry; and a deal.
 */
export function addOrderKinds(world: World, customerId: string): void {
  const add = addOrders(world, customerId);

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
  // Shared by the food and the second-hand phone, which wait at the same station.
  const atPickupPoint = { fulfilment: 'PICKUP', stationId: 'pudo-wandegeya' } as const;
  add('MRV-104314', 0.05, {
    state: 'READY_FOR_PICKUP',
    collectable: true,
    ...atPickupPoint,
    items: ordered(world, { rolex: 2, kikomando: 1 }),
  });
  // Also a PICKUP, but without a station: it holds a service and two digital items, so no parcel
  // goes anywhere.
  add('MRV-104316', 0.2, {
    state: 'MERCHANT_ACCEPTED',
    fulfilment: 'PICKUP',
    items: ordered(world, {
      'phone-screen-repair--phone-clinic': 1,
      'phone-antivirus-for-1-year--phone-clinic': 1,
      'guide-to-your-first-smartphone-pdf--phone-clinic': 1,
    }),
  });
  // Takes the fourth slot on offer; with fewer than four, deliverAt is undefined.
  add('MRV-104317', 0.3, {
    state: 'PREPARING',
    items: ordered(world, { 'android-phone-128-gb--phone-centre': 1, 'steam-iron--phone-centre': 1 }),
    deliverAt: scheduleSlots(world)[3]?.start,
    recipient: { name: 'Sarah Nansubuga', phone: '+256772610845' },
  });
  add('MRV-104318', 4, {
    state: 'COMPLETE',
    fulfilment: 'PICKUP',
    items: ordered(world, {
      'front-brake-pads-for-saloon-cars--motor-spares': 1,
      'engine-oil-4-litres--motor-spares': 2,
    }),
  });
  const phone = listingForBuyers(world, 'used-phone');
  // Done by hand here, so that the listing agrees with the order that is made from it below.
  changeListing(phone, { state: 'SOLD' });
  add('MRV-104312', 13, {
    state: 'READY_FOR_PICKUP',
    collectable: true,
    ...atPickupPoint,
    isSecondHand: true,
    items: [soldItem(world, phone)],
  });

  const listing = listingOf(world, { listingId: 'toyota-harrier-2009' });
  const deal = startDeal(world, listing, { buyerId: customerId, price: '44500000' });
  deal.paymentState = 'CAPTURED';
  // Slice copies the list but not the steps in it, so this changes the deal's own first three
  // steps and leaves later ones as startDeal made them.
  for (const step of deal.steps.slice(0, 3)) step.state = 'ACCEPTED';
}
