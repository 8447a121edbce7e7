/*
 * Checks the four texts of an offer together: price, unit, smallest order and stock. Each case
 * changes a few fields of one complete offer, so the expected texts show what those fields alone
 * bring about.
 */
import type { WholesaleOfferRow } from '../../records/WholesaleOffer';
import { offerPrice, priceUnit, smallestOrder, stockText } from './offerWords';

/**
 * The change is spread last, so a null in it replaces the default value.
 */
const offer = (change: Partial<WholesaleOfferRow>): WholesaleOfferRow => ({
  wholesale_offer_id: 'o1',
  name: 'Sugar 1 kg',
  standard_unit_price: '86000.00',
  trade_unit: 'BAG',
  units_per_trade_unit: 20,
  price_at_minimum: { unit_price: '84000.00', quantity: 2, source: 'STANDARD' },
  wholesaler: { business_name: 'Owino Traders' },
  ...change,
});

it.each([
  ['its smallest order', {}, ['UGX 84,000', 'per bag of 20', 'Buy at least 2', null]],
  ['the server’s words', { price_per: 'bag (20 kg)' }, ['UGX 84,000', 'per bag (20 kg)', 'Buy at least 2', null]],
  [
    'only a normal price',
    { price_at_minimum: null, trade_unit: null, available_trade_units: 0 },
    ['UGX 86,000', 'per unit · normal price', 'Buy at least 1', '0 available'],
  ],
  [
    'too little stock',
    { stock_sufficient_for_minimum: false, available_trade_units: 1 },
    ['UGX 84,000', 'per bag of 20', 'Buy at least 2', 'Not enough stock for the smallest order'],
  ],
])('tells the price of an offer with %s', (_, change, texts) => {
  // With isHealth false, the smallest order is a bare number without its unit.
  const one = offer(change);
  expect([offerPrice(one), priceUnit(one), smallestOrder(one, false), stockText(one)]).toEqual(texts);
});
