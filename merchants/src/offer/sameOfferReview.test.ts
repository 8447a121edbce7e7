/*
 * Checks which changes between two reviews let the fresh one pass as the same offer.
 */
import type { WholesaleOfferReview } from '../records/WholesaleOffer';
import { sameOfferReview } from './sameOfferReview';

/**
 * The quoted quantity is 10, so a stock of 10 still passes and 9 does not. Fields left out here
 * are undefined in both reviews and so compare as equal.
 */
const review = ({ price = '100.00', stock = 40, minimum = 2, pack = 5 } = {}) =>
  ({
    offer: { wholesale_offer_id: 'o1', minimum_valid_quantity: minimum, pack: { quantity: pack, unit: 'KG' } },
    quote: { quantity: 10, unit_price: price, line_total: '1000.00' },
    availability: { available_trade_units: stock },
  }) as WholesaleOfferReview;

it.each([
  ['less stock that is still enough', { stock: 10 }, true],
  ['too little stock', { stock: 9 }, false],
  ['another price', { price: '101.00' }, false],
  ['another pack', { pack: 4 }, false],
  ['another smallest order', { minimum: 3 }, false],
])('asks the buyer again about %s, or not', (_, change, isSame) => {
  expect(sameOfferReview(review(), review(change))).toBe(isSame);
});
