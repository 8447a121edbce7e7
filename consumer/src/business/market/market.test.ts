/*
 * Checks the rules of the market state and of shown prices without drawing anything. Events are
 * run through the real reducer from `START`, so the tests cover how they act on each other.
 */
import type { BusinessMarketCard } from '../../records/business/marketplace';
import { foundPrice } from './foundPrice';
import { canCompare, type MarketEvent, marketState, START, typedQuery } from './marketState';

/**
 * By default a thing that may be compared: it has a price, and its type and currency match those
 * of the other cards made here.
 */
const card = (id: string, fields: Partial<BusinessMarketCard> = {}): BusinessMarketCard => ({
  id,
  type: 'GOODS',
  title: 'Sugar 1 kg',
  price: '4800.00',
  currency: 'UGX',
  ...fields,
});

/**
 * Runs the events in order, each on the state that the one before it left.
 */
const after = (...events: MarketEvent[]) => events.reduce(marketState, START);

it.each([
  ['words and a town', 'SHOP', ' sugar ', 'kampala', { kind: 'SHOP', q: 'sugar', cityId: 'kampala' }],
  ['nothing but the kind', 'SHOP', '  ', '', { kind: 'SHOP' }],
  ['food without a town', 'EATS', 'rice', '', undefined],
  ['farm goods without words', 'FARM', ' ', 'kampala', undefined],
] as const)('asks for %s', (_, kind, words, townId, query) => {
  expect(typedQuery({ ...START, kind, words, townId })).toEqual(query);
});

it('compares up to three things of one kind and currency', () => {
  const compared = (...ids: string[]) =>
    after(...ids.map((id): MarketEvent => ({ type: 'compared', card: card(id) }))).compared.map(({ id }) => id);
  // The fourth thing is refused and the first three stay; none is pushed out.
  expect(compared('a', 'b', 'c', 'd')).toEqual(['a', 'b', 'c']);
  // Choosing a thing again takes it out: a, then a and b, then b alone, then b and c.
  expect(compared('a', 'b', 'a', 'c')).toEqual(['b', 'c']);
  // The first three each differ from the compared card in one respect, so each false below has a
  // single cause.
  const others = [card('b', { price: null }), card('b', { type: 'ASSET' }), card('b', { currency: 'USD' }), card('b')];
  expect(others.map((one) => canCompare({ compared: [card('a')] }, one))).toEqual([false, false, false, true]);
});

it('drops what was found as soon as something else is asked for', () => {
  // Has no words, which is why `words` is expected to be empty after `foundAgain`.
  const query = { kind: 'EATS', cityId: 'kampala', restaurantId: 'r1' } as const;
  const favourite = { id: 'f1', title: 'Rolex', kind: 'EATS', listingId: 'm1', query } as const;
  const found = after(
    { type: 'savedShown', showsSaved: true },
    { type: 'foundAgain', favourite },
    { type: 'compared', card: card('a') },
  );
  expect(found).toMatchObject({ kind: 'EATS', townId: 'kampala', words: '', search: query, showsSaved: false });
  // One typed letter is enough to drop both the search and the comparison.
  expect(marketState(found, { type: 'typed', words: 'r' })).toMatchObject({ search: undefined, compared: [] });
});

// Shillings are grouped in thousands, while an amount in another currency is shown as it came.
it.each([
  [null, 'UGX', 'Price not shown'],
  [1_250_000, 'UGX', 'UGX 1,250,000'],
  ['12.50', 'USD', 'USD 12.50'],
])('shows %s %s as a price', (price, currency, text) => {
  expect(foundPrice({ price, currency })).toBe(text);
});
