import { ApiError } from '@marevo/ui/client';
import type { CartKind } from '../../cart/cartKind';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import type { DeliveryMode } from '../model/checkoutChoices';
import type { Nearby } from '../usePlaces';
import { modeHint } from './modeTexts';
import { shownModes } from './shownModes';

// By day, when pickup points are open.
jest.useFakeTimers({ now: Date.parse('2026-03-02T09:00:00Z') });

const NOT_ASKED = { isFetching: false, isError: false };
const ASKED = { isFetching: true, isError: false };
const FAILED = { isFetching: false, isError: true };
const REFUSED = { ...FAILED, error: new ApiError(409, 'Too heavy') };
const PRICED = { ...NOT_ASKED, data: { delivery_total: '5000' } as DeliveryQuote };

type Row = [DeliveryMode, CartKind, typeof NOT_ASKED, string, Nearby?];

it.each<Row>([
  ['DOOR', 'plain', PRICED, 'Fastest · UGX 5,000'],
  ['DOOR', 'plain', ASKED, 'Fastest · Calculating…'],
  ['DOOR', 'plain', NOT_ASKED, 'Fastest · Calculating…', 'finding'],
  ['DOOR', 'plain', NOT_ASKED, 'Fastest · Choose where to deliver to see the fee', 'placeMissing'],
  ['DOOR', 'health', REFUSED, 'Not available for this order'],
  ['PUDO', 'health', FAILED, 'Check delivery price'],
  ['DOOR', 'parts', { ...PRICED, isFetching: true }, 'Check delivery price'],
  ['DOOR', 'food', FAILED, 'Check delivery price'],
  ['DOOR', 'food', PRICED, 'UGX 5,000'],
  ['PUDO', 'food', NOT_ASKED, 'Choose a pickup point'],
  ['PUDO', 'plain', NOT_ASKED, 'Cheaper, same day (usually 1 to 4 hours) · No PUDO near you yet'],
  ['MERCHANT', 'parts', NOT_ASKED, 'No delivery fee · UGX 0'],
])('%s of a %s cart', (mode, kind, price, hint, nearby = 'none') => {
  expect(modeHint(mode, { kind, online: true, door: price, pickup: price, nearby })).toBe(hint);
});

const priced = (total: string, free = '0') => ({
  ...NOT_ASKED,
  data: { delivery_total: total, merchant_free_delivery: { total: free } } as DeliveryQuote,
});
const OWN_TEAM = {
  ...NOT_ASKED,
  data: {
    delivery_total: '5100',
    merchant_provided_delivery: { available: true, delivery_total: '2500' },
  } as DeliveryQuote,
};
const TIMED = {
  ...NOT_ASKED,
  data: {
    delivery_total: '2000',
    service_options: [
      { service: 'STANDARD', estimate: { earliest: '2026-03-02T11:00:00Z', latest: '2026-03-02T13:00:00Z' } },
    ],
  } as DeliveryQuote,
};
const [PECE, KASOZI] = [
  { merchant_id: 'p', merchant: 'Pece Traders', merchant_city: 'Gulu', from_another_city: true },
  { merchant_id: 'k', merchant: 'Kasozi General Store', merchant_city: 'Kampala' },
];

it.each<[string, DeliveryMode, Partial<Parameters<typeof modeHint>[1]>, string]>([
  ['paid by the shop', 'DOOR', { door: priced('5000', '5000') }, 'Fastest · UGX 0'],
  [
    'no cheaper than to the door',
    'PUDO',
    { door: priced('5000', '5000'), pickup: priced('2000', '2000') },
    'Same day (usually 1 to 4 hours) · UGX 0',
  ],
  [
    'full',
    'PUDO',
    { pickup: REFUSED, hasOtherPoints: true },
    'Cheaper, same day (usually 1 to 4 hours) · Choose another pickup point',
  ],
  ['from another city', 'PUDO', { pickup: priced('2000'), isInterCity: true }, 'Cheaper · UGX 2,000'],
  ['with its time', 'PUDO', { kind: 'food', pickup: TIMED }, 'UGX 2,000 · Estimated: 2 Mar 2026, 14:00 to 16:00'],
  ['at a better known time', 'PUDO', { pickup: TIMED }, 'Cheaper · UGX 2,000 · Estimated: 2 Mar 2026, 14:00 to 16:00'],
  ['brought by the merchant', 'DOOR', { door: OWN_TEAM, byMerchant: true }, 'Fastest · UGX 2,500'],
  [
    'dearer than the merchant',
    'PUDO',
    { door: OWN_TEAM, pickup: priced('3000'), byMerchant: true },
    'Same day (usually 1 to 4 hours) · UGX 3,000',
  ],
  ['in another city', 'MERCHANT', { shops: [PECE] }, 'In Gulu · No delivery fee · UGX 0'],
  ['partly there', 'MERCHANT', { shops: [PECE, KASOZI] }, 'Partly in Gulu · No delivery fee · UGX 0'],
])('says what is special: %s', (_, mode, facts, hint) => {
  const usual = { kind: 'plain', online: true, door: priced('5000'), pickup: NOT_ASKED, nearby: 'listed' } as const;
  expect(modeHint(mode, { ...usual, ...facts })).toBe(hint);
});

it.each([
  ['15:59', 'Cheaper, same day (usually 1 to 4 hours) · UGX 2,000'],
  ['16:00', 'Cheaper · UGX 2,000'],
  ['03:59', 'Cheaper · UGX 2,000'],
  ['04:00', 'Cheaper, same day (usually 1 to 4 hours) · UGX 2,000'],
])('promises no time that may lie after the pickup points have closed: %s', (time, hint) => {
  jest.setSystemTime(Date.parse(`2026-03-02T${time}:00+03:00`));
  const prices = { kind: 'plain', online: true, pickup: priced('2000'), nearby: 'listed' } as const;
  expect(modeHint('PUDO', { ...prices, door: priced('5000') })).toBe(hint);
});

it('offers the way through another city only where it is needed', () => {
  const plain = { chosen: 'DOOR', isInterCity: false, isShort: false } as const;
  expect(shownModes(plain)).toEqual(['DOOR', 'PUDO', 'MERCHANT']);
  expect(shownModes({ ...plain, isInterCity: true, isShort: true })).toEqual(['DOOR', 'MERCHANT']);
  expect(shownModes({ ...plain, chosen: 'PUDO_TRANSFER' })).toHaveLength(4);
});
