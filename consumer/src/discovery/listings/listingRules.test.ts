/*
 * Tests the rules behind the goods list that need no screen: budgets on offer, typed price ranges,
 * corrected health searches, rows without duplicates, and the reducer. The functions are called
 * directly with small literals. The reducer tests replay a series of actions from one starting
 * state, so what they check is the outcome of an order of steps and not a single case.
 */
import type { ListingSearchPage } from '../../api/calls/listings';
import type { FilterDefinition } from '../../records/discovery/filterDefinition';
import { healthSearchCorrection } from './healthSearchCorrection';
import { validateListingRanges } from './listingRanges';
import { uniqueListingRows } from './listingsQuery';
import { type ListingsAction, listingsState, startListings } from './listingsState';
import { quickBudgetChoices, withQuickBudget } from './quickBudget';

const price: FilterDefinition = { key: 'price', label: 'Price', type: 'RANGE', param_min: 'min', param_max: 'max' };

// From 0 to 250,000 there are eleven round amounts, and the first, sixth and last are kept. The
// third row shows that the lower end counts and the upper one does not. Equal, negative or absent
// ends offer nothing.
it.each([
  [0, 250_000, [100, 5_000, 200_000]],
  [15_000, 60_000, [20_000, 50_000]],
  [500_000, 1_000_000, [500_000]],
  [0, 2_000_000_000, [100, 200_000, 1_000_000_000]],
  [5_000, 5_000, []],
  [-1, 5_000, []],
  [undefined, 5_000, []],
])('offers round budgets between %s and %s', (min, max, amounts) => {
  expect(quickBudgetChoices({ ...price, min, max })).toEqual(amounts);
});

it('sets a budget in place of both bounds, and only one that is on offer', () => {
  const filter = { ...price, min: 15_000, max: 60_000 };
  const before = { min: '16000', max: '30000', brand: 'kiboko' };
  expect(withQuickBudget(before, filter, 20_000)).toEqual({ max: '20000', brand: 'kiboko' });
  // 21,000 lies between 15,000 and 60,000 but is no round amount, so it clears both bounds just as
  // undefined does. The brand stays either way.
  for (const amount of [undefined, 21_000]) {
    expect(withQuickBudget(before, filter, amount)).toEqual({ brand: 'kiboko' });
  }
});

// 1000000000 is the highest bound that passes, and one more is refused. The words of the problem
// use the filter's label, "Price".
it.each<[string, string, string | undefined]>([
  ['', '', undefined],
  ['1000.25', '1000000000', undefined],
  ['5000', '3000', 'Price: From must not be greater than To.'],
  ...['1,00', '20.000', '-5', '.5', '1e3', '1000000001'].map((typed): [string, string, string] => [
    typed,
    '',
    'Enter a valid number for Price.',
  ]),
])('checks a price from "%s" to "%s"', (min, max, problem) => {
  expect(validateListingRanges([price], { min, max })).toBe(problem);
});

// The capital goes because the replacement comes from the map in small letters. In the second row
// the digits touch the word, yet only the run of letters is looked up.
it.each([
  [' Paracetmol 500mg', 'paracetamol 500mg'],
  ['paracetmol500mg', 'paracetamol500mg'],
  ['Paracetamol', null],
])('corrects "%s" to %s', (typed, corrected) => {
  expect(healthSearchCorrection(typed)).toBe(corrected);
});

it('shows an offer of two pages once, at its first place', () => {
  // The cast lets a row carry nothing but its id, by which rows are told apart.
  const page = (...ids: string[]) =>
    ({ listings: ids.map((merchant_product_id) => ({ merchant_product_id })) }) as ListingSearchPage;
  const rows = uniqueListingRows([page('a', 'b'), page('b', 'c')]);
  expect(rows.map(({ merchant_product_id }) => merchant_product_id)).toEqual(['a', 'b', 'c']);
});

describe('the choices of a list', () => {
  // Folds the actions through the real reducer, starting from a search for rice under the title
  // "Food".
  const stateAfter = (...actions: ListingsAction[]) =>
    actions.reduce(listingsState, startListings({ q: 'rice', title: 'Food' }));
  const cheap: ListingsAction = { type: 'valuesApplied', values: { max: '5000' } };
  const node = { id: 'rice', name: 'Rice', children: [] };

  // Each row names an action that shows other goods or clears the choices, and the fields that
  // must be kept or set besides.
  it.each<[string, ListingsAction, object]>([
    ['another search', { type: 'searched', text: 'tea' }, { q: 'tea', title: 'Food' }],
    ['another town', { type: 'townChosen', cityId: 'gulu' }, { q: 'rice', cityId: 'gulu' }],
    ['another category', { type: 'categoryChosen', category: node }, { q: 'rice', categoryId: 'rice', title: 'Rice' }],
    ['all goods', { type: 'categoryChosen' }, { categoryId: undefined, title: undefined }],
    ['"Clear choices"', { type: 'choicesCleared' }, { q: 'rice' }],
  ])('go with %s', (_, action, rest) => {
    // A value, a sort order and an open card of filters are set up first, so that the action has
    // all three to undo.
    const state = stateAfter(cheap, { type: 'sortApplied', sort: 'PRICE_ASC' }, { type: 'filtersToggled' }, action);
    expect(state).toMatchObject({ ...rest, applied: { values: {}, sort: 'RELEVANCE' }, openCard: undefined });
  });

  it('hold in the card of filters only from "Show products" on', () => {
    const typed: ListingsAction[] = [
      { type: 'filtersToggled' },
      { type: 'pendingChanged', change: { values: { max: '9000' } } },
      { type: 'pendingChanged', change: { sort: 'RATING' } },
    ];
    expect(stateAfter(cheap, ...typed).applied.values).toEqual({ max: '5000' });
    // The first toggle closes the card and the second opens it. Both copy applied into pending, so
    // the 9000 and RATING that were never applied are lost.
    const closedAndOpened = stateAfter(cheap, ...typed, { type: 'filtersToggled' }, { type: 'filtersToggled' });
    expect(closedAndOpened.pending).toEqual({ values: { max: '5000' }, sort: 'RELEVANCE' });
    // The values come from the action, but RATING comes from pending.
    expect(stateAfter(cheap, ...typed, { type: 'pendingApplied', values: { max: '9000' } }).applied).toEqual({
      values: { max: '9000' },
      sort: 'RATING',
    });
  });

  it('search for the first 100 characters, never for half an emoji', () => {
    // The emoji takes two UTF-16 units, the 100th and the 101st. A plain cut at 100 would split
    // it, so q ends after 99 letters while the box keeps the whole text.
    const text = `${'a'.repeat(99)}🍚 and more`;
    expect(stateAfter({ type: 'searched', text })).toMatchObject({ typed: text, q: 'a'.repeat(99) });
  });
});
