/*
 * Fills the buying book of a business with a spending limit and four requests. Two requests carry
 * saved goods, a wholesale list and a price quote, which are built first; the others are just a
 * title and an amount.
 */
import { buyingBookOf, buyingRequest, type SavedGoods } from '../records/buyingRequest';
import type { World } from '../server/World';
import { PICKUP_POINT } from '../services/business/businessOrderView';

const DAY = 24 * 60 * 60;

/** What the people of a business have asked for, and what they may spend. */
export function addBusinessBuying(world: World, businessId: string): void {
  const book = buyingBookOf(world, businessId);
  // The total must equal the lines: 4 × 105,000 + 16 × 48,000 = 1,188,000. The oil is priced by
  // the carton, so the six units in each carton do not enter the sum.
  const monday: SavedGoods = {
    kind: 'WHOLESALE_LIST',
    id: 'list-monday',
    label: 'Every Monday',
    goodsTotal: '1188000.00',
    lines: [
      {
        sellerName: 'Owino Traders',
        title: 'Super rice 25 kg',
        quantity: 4,
        unit: 'sacks',
        unitPrice: '105000.00',
      },
      {
        sellerName: 'Mukwano Traders',
        title: 'Cooking oil 2 l',
        quantity: 16,
        unit: 'cartons',
        unitsPerTradeUnit: 6,
        unitPrice: '48000.00',
      },
    ],
  };
  // 100 plates at 3,500 make the total of 350,000. The quote ends in five days.
  const quote: SavedGoods = {
    kind: 'PRICE_QUOTE',
    id: 'quote-plates',
    label: 'Plates from Kikuubo Kitchenware',
    goodsTotal: '350000.00',
    expiresAt: world.timeIn(5 * DAY),
    lines: [{ title: 'Dinner plates', quantity: 100, unitPrice: '3500.00' }],
  };
  // Each request below stays under this limit, as does their sum of 4,820,000.
  book.limits.set('BUSINESS', { limit: 5_000_000, version: 1 });
  book.requests.push(
    buyingRequest({
      id: 'buying-gas',
      title: 'Two gas cylinders for the wedding on Saturday, with regulators and hoses',
      amount: 640_000,
    }),
    buyingRequest({
      id: 'buying-monday',
      title: 'Food for the school kitchen',
      amount: 1_300_000,
      goods: monday,
      status: 'AUTHORIZED',
      deliveryPlan: {
        destination: PICKUP_POINT,
        mode: 'WHOLESALER_FREE_DELIVERY',
        total: '1188000.00',
      },
    }),
    buyingRequest({ id: 'buying-plates', title: 'Plates', amount: 380_000, goods: quote, memberId: 'owner' }),
    buyingRequest({ id: 'buying-tent', title: 'A tent for 100 guests', amount: 2_500_000, status: 'REJECTED' }),
  );
}
