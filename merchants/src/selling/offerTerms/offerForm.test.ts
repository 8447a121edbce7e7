/*
 * Checks the functions behind the terms form: the first problem found, the payload, the comparison
 * with a saved offer, the change of pack and the rounded smallest order. Cases start from a form
 * without problems and change only what they are about.
 */
import { wholesaleOfferTerms } from '../../testing/wholesaleOfferTerms';
import {
  changeFarmOfferPack,
  holdsTerms,
  initialOfferForm,
  offerPayload,
  offerProblem,
  smallestOrder,
  type WholesaleOfferForm,
} from './offerForm';

/**
 * A price is all that an empty form lacks, so a message in the table below comes from the row's
 * own change.
 */
const form = (change: Partial<WholesaleOfferForm> = {}): WholesaleOfferForm => ({
  ...initialOfferForm(),
  price: '10000',
  ...change,
});

const tiers = (...prices: [string, string][]) => prices.map(([min, price]) => ({ min, price }));

// 2147483648 and 1000001 lie one above their limits. "05" clashes with "5" because quantities are
// compared as numbers. Falling prices are required only of an enabled offer, and after sorting by
// quantity: the last row reads 10000, 9500, 9000.
it.each<[string | null, Partial<WholesaleOfferForm>]>([
  ['Enter a price above zero.', { price: '' }],
  ['Enter a price above zero.', { price: '0.00' }],
  ['Enter a price above zero.', { price: '10.555' }],
  ['Enter a price above zero.', { price: '1000000000000' }],
  ['Smallest order must be a whole number of 1 or more.', { moq: '1.5' }],
  ['Order groups must be a whole number of 1 or more.', { multiple: '2147483648' }],
  ['Enter a whole number of stock items (1 to 1,000,000).', { perUnit: '1000001', tradeUnit: 'BOX' }],
  ['Choose how you sell this product.', { perUnit: '6' }],
  [null, { perUnit: '1', moq: ' 5 ' }],
  ['Use at most 20 quantity prices.', { tiers: Array(21).fill({ min: '2', price: '1' }) }],
  ['Each quantity price must start at 2 or more.', { tiers: tiers(['1', '9000']) }],
  ['Enter a price above zero for each quantity.', { tiers: tiers(['5', '-1']) }],
  ['Use a different quantity for each price.', { tiers: tiers(['5', '9000'], ['05', '8000']) }],
  ['Each bigger order must have a lower price for one.', { tiers: tiers(['5', '9500'], ['10', '9500']) }],
  ['Each bigger order must have a lower price for one.', { tiers: tiers(['5', '10000.00']) }],
  [null, { tiers: tiers(['5', '9500'], ['10', '9500']), enabled: false }],
  [null, { tiers: tiers(['10', '9000'], ['5', '9500']) }],
])('says "%s" of %j', (problem, change) => expect(offerProblem(form(change))).toBe(problem));

it('takes "1,000" for a quantity, as it does for a price', () => {
  const typed = form({ price: '10,000', moq: '1,000', tiers: tiers(['2,000', '9,000']) });
  expect(offerProblem(typed)).toBeNull();
  expect(offerPayload(typed, null)).toMatchObject({
    min_order_quantity: '1000',
    tiers: [{ min_quantity: 2000, unit_price: '9000' }],
  });
});

it('knows its own terms again, however the server writes them', () => {
  const sent = offerPayload(
    form({ tradeUnit: 'BOX', perUnit: '6', tiers: tiers(['20', '8500.5'], ['10', '9000']) }),
    null,
  );
  // Blank fields are sent as null, but a saved offer may hold 1 instead, so the comparison has to
  // treat the two as equal.
  expect(sent).toMatchObject({ expected_version: null, min_order_quantity: null, units_per_trade_unit: '6' });
  const saved = wholesaleOfferTerms({
    tiers: [
      { min_quantity: 10, unit_price: '9000.00' },
      { min_quantity: 20, unit_price: '8500.50' },
    ],
  });
  expect(holdsTerms(saved, sent)).toBe(true);
  expect(holdsTerms(null, sent)).toBe(false);
  expect(holdsTerms({ ...saved, unit_price: '10000.01' }, sent)).toBe(false);
  expect(offerPayload(initialOfferForm(saved), 1)).toMatchObject({ expected_version: 1, min_order_quantity: '1' });
});

it('begins farm goods anew in another pack only', () => {
  const typed = form({ tradeUnit: 'SACK', perUnit: '1', moq: '2', tiers: tiers(['5', '9000']) });
  // `toBe` asks for the same object: choosing the current pack again must not wipe what was typed.
  expect(changeFarmOfferPack(typed, 'SACK', '1')).toBe(typed);
  // `enabled` is listed because an empty form starts on sale, while a changed pack must not.
  expect(changeFarmOfferPack(typed, 'SACK', '12')).toEqual({
    ...initialOfferForm(),
    tradeUnit: 'SACK',
    perUnit: '12',
    enabled: false,
  });
});

// 5 in groups of 4 needs two groups, hence 8. A group of 0 ends in NaN, which gives null.
it.each([
  ['5', '4', 8],
  ['', '', 1],
  ['5', 'x', null],
  ['5', '0', null],
])('rounds a smallest order of "%s" in groups of "%s" up to %s', (moq, multiple, fewest) =>
  expect(smallestOrder(form({ moq, multiple }))).toBe(fewest),
);
