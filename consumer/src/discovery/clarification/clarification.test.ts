/*
 * Tests the plain functions behind the clarification: which choices remain, what search a chosen
 * product turns into, and which category lends its picture. Small builders make the server's
 * replies, so each case shows only the part that matters to it.
 */
import type { ProductSearchReply } from '../../api/calls/search';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { clarificationPictures, clarificationQuery, searchClarification } from './clarificationPrompt';

const reply = (choices: unknown[], more: Partial<ProductSearchReply> = {}, reason = 'AMBIGUOUS_PRODUCT') => ({
  presentation: 'SHOP',
  results: [],
  match: { clarification: { reason, choices } },
  ...more,
});
/**
 * Takes any value as the maximum, so that a malformed one such as the text '50000' can be tried.
 */
const budget = (max: unknown, basis = 'ITEMS') => ({ intent: { budget: { max: max as number, basis } } });

// Choices are compared without regard to case or outer blanks. With a budget of 50000, 'rice'
// would become 'under 50000 rice', the very search just made, so it goes. If nothing remains there
// is no clarification at all, rather than an empty list.
it.each([
  ['repeats, blanks and the search itself', 'soap', reply(['Rice', ' rice ', '', 'Soap', null]), ['Rice']],
  [
    'what leads to the same search',
    'under 50000 rice',
    reply(['rice', 'basmati rice'], budget(50_000)),
    ['basmati rice'],
  ],
  ['everything', 'Soap ', reply(['soap']), undefined],
  ['choices that did not come', 'soap', { ...reply([]), match: { clarification: { reason: 'UNCLEAR' } } }, undefined],
])('leaves out %s', (_, q, answer, choices) => {
  expect(searchClarification(answer, q)?.choices).toEqual(choices);
});

const amount = (value: number, unit: string, brand?: string) => ({
  intent: { quantity: { amount: value, unit }, brand },
});

// The parts come in a fixed order: budget, quantity, brand, product. The brand is dropped when it
// was the thing not found, and a budget that is not a number is ignored. The last case has its
// budget on the reply itself instead of in the intent.
it.each([
  [
    reply([], { intent: { ...budget(50_000, 'DELIVERED_TOTAL').intent, ...amount(2, 'UNIT').intent } }),
    'under 50000 including delivery 2 units cooking oil',
  ],
  [reply([], amount(5, 'KG', 'Acme')), '5 kg brand Acme cooking oil'],
  [reply([], amount(5, 'KG', 'Acme'), 'BRAND_NOT_FOUND'), '5 kg cooking oil'],
  [reply([], budget('50000')), 'cooking oil'],
  [
    reply([], { budget: { max: 900, basis: 'ITEMS', none_within: false, within: 1, unknown: 0 } }),
    'under 900 cooking oil',
  ],
])('keeps what the customer has typed besides the product', (answer, q) => {
  expect(clarificationQuery(' cooking oil ', answer)).toBe(q);
});

// Rice stands at three places in the tree, at different depths and in different case, so it gets
// no picture. Parents come before their children in the map.
it('finds the category of a name, unless several have it', () => {
  const node = (id: string, name: string, children: CatalogueNode[] = []) => ({ id, name, children }) as CatalogueNode;
  const oil = node('oil', ' Oil ');
  const food = node('food', 'Food', [oil, node('rice-1', 'Rice')]);
  const found = clarificationPictures([food, node('rice-2', 'rice', [node('rice-3', 'Rice')])]);
  expect([...found]).toEqual([
    ['food', food],
    ['oil', oil],
  ]);
});
