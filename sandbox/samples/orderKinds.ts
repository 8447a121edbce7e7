import { assetDealsIn } from '../records/assetDeal';
import { type Order, order, ordersIn } from '../records/order';
import type { World } from '../server/World';
import { soldItem } from '../services/secondHand/buy';
import { changeListing, listingForBuyers } from '../services/secondHand/personalListings';
import { ordered } from './customerShopping';

const DAY = 24 * 3600;

/** An order of each kind whose page looks different: medicines, spare parts, all received, bought from people; and a deal. */
export function addOrderKinds(world: World, customerId: string): void {
  const add = (number: string, days: number, fields: Partial<Order>) =>
    ordersIn(world).push(order({ number, customerId, placedAt: world.timeIn(-days * DAY), ...fields }));

  add('MRV-104310', 11, {
    state: 'PREPARING',
    items: ordered(world, { 'paracetamol-20-tablets--family-pharmacy': 2 }),
  });
  add('MRV-104311', 12, {
    state: 'SETTLEMENT_ELIGIBLE',
    items: ordered(world, { 'maize-flour-2-kg--kasozi': 3, 'sugar-1-kg--kasozi': 2 }),
  });
  const phone = listingForBuyers(world, 'used-phone');
  changeListing(phone, { state: 'SOLD' });
  add('MRV-104312', 13, {
    state: 'READY_FOR_PICKUP',
    fulfilment: 'PICKUP',
    isSecondHand: true,
    items: [soldItem(world, phone)],
  });

  assetDealsIn(world).push({
    customerId,
    deal: {
      deal_id: 'deal-saloon',
      vertical: 'MOTORS',
      listing: { title: 'Saloon car, 2012' },
      stage: 'INSPECTION',
      agreed_price: '23800000',
      payment_state: 'DEPOSIT_PAID',
      hold_state: 'HELD',
      milestones: [
        { required: true, state: 'ACCEPTED' },
        { required: true, state: 'PENDING' },
      ],
    },
  });
}
