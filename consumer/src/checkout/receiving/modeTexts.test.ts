import { ApiError } from '@marevo/ui/client';
import type { CartKind } from '../../cart/cartKind';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import type { DeliveryMode } from '../model/checkoutChoices';
import type { Nearby } from '../usePlaces';
import { modeHint } from './modeTexts';
import { shownModes } from './shownModes';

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

it('offers the way through another city only where it is needed', () => {
  const plain = { chosen: 'DOOR', isInterCity: false, isShort: false } as const;
  expect(shownModes(plain)).toEqual(['DOOR', 'PUDO', 'MERCHANT']);
  expect(shownModes({ ...plain, isInterCity: true, isShort: true })).toEqual(['DOOR', 'MERCHANT']);
  expect(shownModes({ ...plain, chosen: 'PUDO_TRANSFER' })).toHaveLength(4);
});
