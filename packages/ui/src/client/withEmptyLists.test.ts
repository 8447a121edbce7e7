import { asItCame, withEmptyLists } from './withEmptyLists';

const ORDER = {
  c2c_collection: [],
  claims: [],
  food_pickups: [],
  food_restaurants: [],
  lines: [],
  orders: [],
  paymentIntents: [],
  purchased_items: [],
  updates: [],
};

it.each([
  ['an answer', '/consumer/orders/7?live=1', { lines: null, note: null }, { ...ORDER, note: null }],
  [
    'each row of an answer',
    '/consumer/refunds/7/refund-decisions',
    [{}, { refunds: [1] }],
    [{ refunds: [] }, { refunds: [1] }],
  ],
  [
    'what an answer holds',
    '/x/y',
    { lists: [{ name: 'Shop' }, { items: null }] },
    { lists: [{ name: 'Shop', items: [] }, { items: [] }] },
  ],
  ['no record by names', '/x/y', { options: { Colour: 'white' } }, { options: { Colour: 'white' } }],
  ['nothing for who asks', '/orders/y', {}, {}],
  ['no other field of that name', '/consumer/messages/7/state', { photos: null }, { photos: null }],
  ['nothing that people typed', '/x/y', { data: { lists: [{}] } }, { data: { lists: [{}] } }],
  ['no answer', '/consumer/orders/7', null, null],
])('fills in the lists of %s', (_, path, answer, filled) => {
  expect(withEmptyLists<unknown>(answer, path)).toEqual(filled);
});

it('gives an answer out as it came', () => {
  const text = '{"lines":null,"orders":[]}';
  const answer = withEmptyLists<unknown>(JSON.parse(text), '/consumer/orders/7');
  expect(JSON.stringify(answer, asItCame)).toBe(text);
});
