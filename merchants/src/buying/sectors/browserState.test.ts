/*
 * Checks the reducer by running lists of actions from a fresh start, and the split of categories
 * into tiles. The cases guard what a choice must reset, such as the page, and what it must keep.
 */
import {
  type BrowserAction,
  browserState,
  categoryTiles,
  type GoodsKind,
  NO_FILTERS,
  startBrowsing,
} from './browserState';

/**
 * The literal type has to survive, or the action would not fit BrowserAction.
 */
const RICE = { type: 'categoryChosen', id: 'rice' } as const;
const MORE = { type: 'paged', by: 1 } as const;
const CHEAP = { type: 'filtered', filters: { maxPrice: '9000' } } as const;

it.each<[string, BrowserAction[], object]>([
  ['a search runs across everything', [RICE, MORE, { type: 'typed', text: 'su' }], { categoryId: undefined, page: 0 }],
  ['another area begins with the first page', [RICE, MORE, { type: 'scopeChosen', scope: 'all' }], { page: 0 }],
  ['a filter begins with the first page', [RICE, MORE, CHEAP], { categoryId: 'rice', page: 0 }],
  [
    'clearing keeps the category',
    [{ type: 'typed', text: 'su' }, RICE, CHEAP, { type: 'searchAndFiltersCleared' }],
    { typed: '', categoryId: 'rice', filters: NO_FILTERS },
  ],
])('%s', (_, actions, expected) => {
  // Only the named fields are compared, so a case states just what it is about.
  expect(actions.reduce(browserState, startBrowsing({ kind: 'ALL' }))).toMatchObject(expected);
});

it.each<[GoodsKind, string | undefined]>([
  ['PARTS', 'automotive-motorcycle'],
  ['HEALTH', undefined],
])('goes back to where the categories of %s begin', (kind, root) => {
  // A choice without an id must undo the first one and land on the root of that kind.
  const state = [RICE, { type: 'categoryChosen' } as const].reduce(browserState, startBrowsing({ kind }));
  expect(state.categoryId).toBe(root);
});

it('shows a few categories with goods, and the empty ones last when all are asked for', () => {
  const category = (offer_count: number, place: number) => ({ id: `${place}`, name: '', children: [], offer_count });
  // Places 1 and 3 have goods, so they come first, and the empty places 0 and 2 follow in their
  // old order.
  const level = [0, 5, 0, 2].map(category);
  const { few, others } = categoryTiles(level);
  const ids = [few, others].map((tiles) => tiles.map(({ id }) => id));
  expect(ids).toEqual([
    ['1', '3'],
    ['0', '2'],
  ]);
});
