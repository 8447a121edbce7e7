import type { CollectionItem, SellerCollectionPage } from './collectionPage';
import { chosenItems, collectionQuery, collectionState, startCollection } from './collectionState';
import { collectionView, offsetWithin } from './collectionView';
import { detailsText, type StockSeen, stockText } from './itemTexts';

it.each<[Partial<CollectionItem>, StockSeen, string]>([
  [{ tradeUnit: 'KG', availableSellingUnits: 1 }, 'now', '1 kg left'],
  [{ tradeUnit: 'KG', availableSellingUnits: 3 }, 'now', '3 kg left'],
  [{ tradeUnit: 'BOX', availableSellingUnits: 1200 }, 'now', '1,200 boxes left'],
  [{ availableSellingUnits: 5 }, 'before', 'Last check: 5 stock items left'],
  [{ availableSellingUnits: 0 }, 'now', 'Sold out'],
  [{}, 'before', 'Stock not known'],
  [{ availableSellingUnits: 5 }, 'unknown', 'Stock not known'],
])('says of the stock %j, seen %s: %s', (item, seen, text) => {
  expect(stockText({ id: 'a', name: 'A', ...item }, seen)).toBe(text);
});

it('tells what is known of an item in one line', () => {
  const item = { id: 'a', name: 'A', tradeUnit: 'BOX', unitsPerTradeUnit: 6, moq: 2, variant: 'Red', kind: 'CAR_PART' };
  const car = { ...item, vehicle: { make: 'Toyota', model: null, year: 2016 }, areaSqm: '1200' };
  expect([detailsText(item, true), detailsText(item, false), detailsText(car, false)]).toEqual([
    'Red · 6 items in one box',
    'Red · car part · MOQ 2 box',
    'Red · Toyota 2016 · 1,200 m² · MOQ 2 box',
  ]);
});

it('keeps a choice from page to page, and drops it with the view', () => {
  const chosen = [
    { type: 'itemToggled', id: 'a' },
    { type: 'pageTurned', by: 1 },
    { type: 'itemToggled', id: 'b' },
    { type: 'sorted', sort: 'name' },
  ] as const;
  const state = chosen.reduce(collectionState, startCollection({ node: 'food' }));
  expect(chosenItems(state)).toEqual({ ids: ['a', 'b'] });
  const searched = collectionState(state, { type: 'typed', text: ' rice ', everywhere: false });
  expect(chosenItems(searched)).toEqual({ ids: [] });
  expect(collectionQuery(searched, 'city')).toEqual({
    offset: '0',
    limit: '24',
    sort: 'name',
    node: 'food',
    q: 'rice',
    scope: 'city',
  });
  const all = collectionState(searched, { type: 'allChosen' });
  expect(chosenItems(all)).toEqual({ matching: { node: 'food', q: 'rice' } });
});

it('takes 500 single items and no more', () => {
  const chosen = Array.from({ length: 500 }, (_, place) => String(place));
  const state = collectionState(startCollection({ chosen }), { type: 'itemToggled', id: 'one more' });
  expect(state).toMatchObject({ chosen, refusal: 'Select at most 500 individual items, or select all matching.' });
  expect(collectionState(state, { type: 'itemToggled', id: '3' }).chosen).toHaveLength(499);
});

it.each([
  [48, 49, 48],
  [48, 40, 24],
  [24, 0, 0],
])('shows from item %d on of %d: %d', (offset, total, from) => expect(offsetWithin(offset, total)).toBe(from));

it('puts categories in place of their items where they hold all of them', () => {
  const page = { total: 3, items: [], breadcrumb: [] } as unknown as SellerCollectionPage;
  const tiles = (count: number) => [{ id: 'food', name: 'Food', count }];
  const view = (contextKey: string, isSimple: boolean, count: number) => {
    const seen = { ...page, tiles: tiles(count) };
    const {
      isTileView,
      leadsByTiles,
      tiles: shown,
    } = collectionView({
      state: startCollection({}),
      page: seen,
      contextKey,
      isSimple,
    });
    return [isTileView, leadsByTiles, shown.length];
  };
  expect(view('STORE', false, 1)).toEqual([true, true, 1]);
  expect(view('MENU', false, 3)).toEqual([false, false, 1]);
  expect(view('OFFERS', true, 3)).toEqual([true, true, 1]);
  expect(view('OFFERS', true, 2)).toEqual([false, false, 1]);
});
