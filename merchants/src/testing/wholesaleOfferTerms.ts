import type { WholesaleOfferTerms } from '../records/SellerOffer';

/** Sold by the box of six, with a lower price from ten boxes on. */
export const wholesaleOfferTerms = (change: Partial<WholesaleOfferTerms> = {}): WholesaleOfferTerms => ({
  wholesale_offer_id: 'o1',
  unit_price: '10000.00',
  min_order_quantity: 1,
  order_multiple: null,
  trade_unit: 'BOX',
  units_per_trade_unit: 6,
  tiers: [{ min_quantity: 10, unit_price: '9000.00' }],
  visibility: 'ALL_BUYERS',
  enabled: true,
  version: 1,
  hidden_by_operations: null,
  ...change,
});
