/*
 * Gives one business its wholesale records: a stock list, an active regular shop and two price
 * requests, each kind pushed onto its own list in the world. The rice and oil on the stock list
 * are the same offers whose prices are asked, because both places use the same two id constants.
 */
import { priceRequest, priceRequestsIn } from '../records/priceRequest';
import { regularShop, regularShopsIn } from '../records/regularShop';
import { stockList, stockListItem, stockListsIn } from '../records/stockList';
import type { World } from '../server/World';

const RICE = 'bulk-super-rice-25-kg--owino';
const OIL = 'bulk-cooking-oil-2-litres--kasozi';

/** A saved list, a regular supplier, and two questions for prices: one is answered, one waits. */
export function addBusinessWholesale(world: World, businessId: string): void {
  stockListsIn(world).push(
    stockList({
      id: 'list-monday',
      businessId,
      name: 'Every Monday',
      items: [stockListItem(RICE, 4), stockListItem(OIL, 6)],
    }),
  );
  regularShopsIn(world).push(regularShop({ businessId, shopId: 'owino', status: 'ACTIVE', freeDelivery: true }));
  // The quote has one price for the request's one line, and stays valid for 7 * 24 * 3600 =
  // 604,800 seconds from the world's time.
  priceRequestsIn(world).push(
    priceRequest({
      id: 'rfq-rice',
      businessId,
      shopId: 'owino',
      status: 'QUOTED',
      lines: [{ offerId: RICE, quantity: 20 }],
      quotes: [
        {
          id: 'quote-rice',
          by: 'SUPPLIER',
          validUntil: world.timeIn(7 * 24 * 3600),
          terms: 'Collect from Owino market before noon.',
          prices: [105_000.5],
        },
      ],
    }),
    priceRequest({ id: 'rfq-oil', businessId, shopId: 'kasozi', lines: [{ offerId: OIL, quantity: 10 }] }),
  );
}
