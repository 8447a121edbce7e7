import { deliveryFeeFrom, type OfferReason, reasonText, tradeOffText } from './offerReasons';
import { orderStatusText, TIMELINE_OFF_TRACK, timelineReached } from './orderTexts';
import { refundStatusText } from './refundTexts';
import { budgetNote, offerFacts } from './searchOffer';

it.each<[OfferReason['code'], OfferReason['data'], string | null]>([
  [
    'AVAILABLE_CONFIRMED',
    { confirmed_at: '2026-09-05T09:05:00' },
    'Merchant confirmed it is available (5 Sept, 09:05)',
  ],
  ['AVAILABLE_CONFIRMED', undefined, 'Merchant confirmed it is available'],
  ['AVAILABLE_CONFIRMED', null, 'Merchant confirmed it is available'],
  ['HIGHER_DELIVERY_FEE', null, 'Higher delivery fee than the lowest'],
  ['SELLER_CLOSED_UNTIL', { opens_at: 'soon' }, 'Merchant is closed right now'],
  ['LOWEST_PRICE_OF_N', { n: 0 }, 'Lowest price found'],
  ['LOWER_FEE_THAN_ALTERNATIVE', { delivery_fee: 3000 }, 'Lower delivery fee than the alternative'],
  [
    'LOWER_FEE_THAN_ALTERNATIVE',
    { delivery_fee: 0, compared_with_fee: 5000 },
    'Delivery UGX 0, lower than UGX 5,000 elsewhere',
  ],
  ['toString', {}, null],
])('%s with %j', (code, data, text) => {
  expect(reasonText({ code, data }) ?? tradeOffText({ code, data })).toBe(text);
});

it('takes the first delivery fee that is a number', () => {
  const fees = [undefined, '2000', 0, 4000].map((delivery_fee) => ({ code: 'SAME_WARD', data: { delivery_fee } }));
  expect([deliveryFeeFrom(fees), deliveryFeeFrom([])]).toEqual([0, null]);
});

it.each([
  ['POSTED', 'PAID', 'Refund paid to the account that paid for the order.'],
  ['REQUESTED', 'PAID', 'Refund requested. Waiting for approval by Marevo Finance.'],
  ['APPROVED', 'NEW_WORD', 'Refund approved. The money is being prepared.'],
  ['NEW_WORD', null, 'Refund status updating'],
])('a refund that is %s with its payout %s', (status, payout, text) => {
  expect(refundStatusText(status, payout)).toBe(text);
});

it('shows no steps for an order off its way', () => {
  expect(TIMELINE_OFF_TRACK.size).toBe(12);
  expect([timelineReached('READY_FOR_PICKUP'), timelineReached('CANCELLED')]).toEqual([3, 0]);
  expect([orderStatusText('DISPUTED'), orderStatusText('')]).toEqual(['Under review', 'Status updating']);
});

it('tells only the facts of an offer that matter', () => {
  const offer = { proximity_basis: 'ROAD', road_distance_km: 2.5, units_needed: 3, item_subtotal: 45_000 };
  expect(offerFacts({ ...offer, rating: { average: 4.5, count: 12 }, budget_status: 'OVER' })).toEqual([
    '2.5 km by road',
    '3 × = UGX 45,000',
    '★ 4.5 (12)',
    'Over your budget',
  ]);
  expect(offerFacts({ units_needed: 1, item_subtotal: 9, rating: { average: null, count: 12 } })).toEqual([]);
});

it.each([
  [{ within: 3 }, 'Within UGX 50,000 including delivery. Checkout confirms the final total.'],
  [
    { within: 3, unknown: 2 },
    "Within UGX 50,000 including delivery; 2 couldn't be checked and are marked. Checkout confirms the final total.",
  ],
  [
    { unknown: 2, basis: 'ITEMS' },
    "We couldn't confirm any price within UGX 50,000 for the items (delivery not included). Check the marked offers.",
  ],
  [{}, 'No offers found within UGX 50,000 including delivery.'],
  [
    { none_within: true, within: 3 },
    'Nothing is within UGX 50,000 including delivery. These are the closest options above it.',
  ],
])('a budget with %j', (found, text) => {
  const budget = { max: 50_000, basis: 'DELIVERED_TOTAL', none_within: false, within: 0, unknown: 0 };
  expect(budgetNote({ ...budget, ...found })).toBe(text);
});
