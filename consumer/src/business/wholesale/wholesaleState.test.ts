/*
 * Runs sequences of events through the reducer from `START` and compares the search or the state
 * that results. No component is rendered, so each case shows purely what the events lead to.
 */
import { START, type WholesaleEvent, wholesaleState } from './wholesaleState';

const category = { id: 'rice', name: 'Rice', offer_count: 2, has_children: false };
/**
 * Differs from `category` in `has_children`: opening a group searches for its categories, opening
 * the other searches for goods.
 */
const group = { ...category, id: 'food', name: 'Food', has_children: true };
const wholesaler = { merchant_id: 'owino', business_name: 'Owino Traders', products: 3 };
const inGulu: WholesaleEvent = { type: 'townChosen', townId: 'gulu' };
/**
 * The text goes to the words of the tab that is open at that moment, so its place among the events
 * matters.
 */
const typed = (text: string): WholesaleEvent => ({ type: 'typed', text });
const tab = (name: 'goods' | 'wholesalers' | 'lists'): WholesaleEvent => ({ type: 'tabChosen', tab: name });
const GULU = { city_id: 'gulu', scope: 'local' };

// Choosing a town starts no search, hence the empty filters in the first row; the next search
// takes the town along.
it.each<[string, WholesaleEvent[], object]>([
  ['a town alone', [inGulu], { finds: 'categories', filters: {} }],
  [
    'a group',
    [inGulu, { type: 'categoryOpened', category: group }],
    { finds: 'categories', filters: { ref: 'food', ...GULU } },
  ],
  [
    'words in a category',
    [{ type: 'categoryOpened', category }, typed(' white '), { type: 'searched' }],
    { finds: 'goods', filters: { q: 'white', categoryId: 'rice' } },
  ],
  [
    'the goods of a wholesaler',
    [typed('sugar'), tab('wholesalers'), typed('owi'), inGulu, { type: 'wholesalerOpened', wholesaler }],
    { finds: 'goods', filters: { q: '', supplierId: 'owino', ...GULU } },
  ],
  [
    'wholesalers by name',
    [typed('sugar'), tab('wholesalers'), typed('owi'), { type: 'searched' }],
    { finds: 'wholesalers', filters: { q: 'owi' } },
  ],
  [
    'all goods again',
    [{ type: 'wholesalerOpened', wholesaler }, tab('lists'), tab('goods')],
    { finds: 'categories', filters: {} },
  ],
])('searches for %s', (_, events, search) => {
  // `toEqual` passes over keys that are undefined, so filters left unset need not be listed.
  expect(events.reduce(wholesaleState, START).search).toEqual(search);
});

it('comes back from an offer to the same list, and leaves it for what was sent', () => {
  const open: WholesaleEvent[] = [{ type: 'searched' }, { type: 'offerOpened', offerId: 'rice--owino' }];
  const back = [...open, { type: 'offerClosed' } as const].reduce(wholesaleState, START);
  // Still one search: closing the offer makes no new one, so the list behind it stays.
  expect(back).toMatchObject({ offer: undefined, searches: 1 });
  const sent = [...open, { type: 'sent', notice: 'Price request sent.' } as const].reduce(wholesaleState, START);
  expect(sent).toMatchObject({ tab: 'prices', offer: undefined, notice: 'Price request sent.' });
});
