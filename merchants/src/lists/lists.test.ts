/*
 * Checks which saved list goods go to, and how goods are grouped by shop.
 */
import { groupListItems, stockListChoice } from './stockListRules';

const [a, b] = [{ list_id: 'a' }, { list_id: 'b' }];

// An unknown id gives undefined, even with a single list to fall back on.
it.each([
  [[a], undefined, a],
  [[a, b], undefined, undefined],
  [[a, b], 'b', b],
  [[a], 'gone', undefined],
  [[], undefined, undefined],
])('of %j with %s chosen saves to %j', (lists, id, list) => expect(stockListChoice(lists, id)).toBe(list));

it('groups goods by shop', () => {
  const item = (id: number, merchant_id: string, business_name: string) => ({
    id,
    wholesaler: { merchant_id, business_name },
  });
  // Zana comes first here but last in the result, and its items keep their order.
  const items = [item(1, 'm2', 'Zana Traders'), item(2, 'm1', 'Bukoto Mills'), item(3, 'm2', 'Zana Traders')];
  expect(groupListItems(items).map((shop) => shop.map(({ id }) => id))).toEqual([[2], [1, 3]]);
  expect(groupListItems([])).toEqual([]);
});
