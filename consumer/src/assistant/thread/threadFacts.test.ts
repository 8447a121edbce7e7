/*
 * Checks the facts read from a conversation's messages: which blocks can be acted on, the current
 * mission, the size of the last search, where it can be narrowed, and when an answer replaces part
 * of the one before. The lists are built newest first, as those functions expect, and an id equals
 * the position in the list.
 */
import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';
import { activeMissionId, liveKeys, presentationToRefine, renewsPart, resultCount } from './threadFacts';

/** Newest first, named "0", "1" and on. */
const messages = (...blocks: ShopAssistantBlock[][]) =>
  blocks.map((some, index) => ({ message_id: String(index), direction: 'OUTBOUND', blocks: some }));

const cart = { type: 'cart_summary' };
const cancel = { type: 'cancel_proposal' };
const brief = (mission_id?: string) => ({ type: 'brief', mission_id });

// In the third case the notice at "0:0" can't be acted on, the cart at "0:1" is the newest, and so
// the older cart at "1:1" is left out while the proposal at "1:0" counts.
it.each([
  ['the newest cart', messages([cart], [cart]), ['0:0']],
  ['the first of two in one answer', messages([], [cancel, cancel]), ['1:0']],
  ['one of each kind', messages([{ type: 'notice' }, cart], [cancel, cart]), ['0:1', '1:0']],
  ['the newest brief of each mission', messages([brief('a')], [brief('b'), brief('a')]), ['0:0', '1:0']],
])('lets the customer act on %s', (_, list, keys) => {
  expect([...liveKeys(list)]).toEqual(keys);
});

it('knows what the customer shops for', () => {
  // The cart has no brief, so the next message decides. Its last brief lacks an id, which leaves
  // "b", and the older "c" is never reached.
  expect(activeMissionId(messages([cart], [brief('a'), brief('b'), brief()], [brief('c')]))).toBe('b');
  expect(activeMissionId(messages([cart]))).toBeUndefined();
});

// A funnel that says 0 wins over the one card beside it. Without a number there, the cards are
// counted.
it.each([
  [{ funnel: { listings: 0 }, cards: [{}] }, 0],
  [{ funnel: {}, cards: [{}, {}] }, 2],
  [{}, 0],
])('counts the goods of %j', (found, count) => {
  expect(resultCount(messages([cart], [{ type: 'product_cards', ...found }]))).toBe(count);
});

it('narrows a search only to marketplaces of goods, and only the search on screen', () => {
  const found = (presentation: string) => [{ type: 'product_cards', presentation }];
  expect(presentationToRefine(messages(found('BUILD')))).toBe('BUILD');
  expect(presentationToRefine(messages(found('PROPERTY')))).toBeUndefined();
  // The search is one message too old here: only the newest message is looked at.
  expect(presentationToRefine(messages([cart], found('BUILD')))).toBeUndefined();
});

it.each([
  ['the list with another quantity', { text: '', blocks: [{ type: 'basket_plan' }] }, true],
  ['the goods for it', { text: '', blocks: [{ type: 'product_cards' }, { type: 'basket_plan' }] }, false],
  ['the cart', { text: '', blocks: [{ type: 'cart_summary' }] }, false],
  ['words', { text: 'Done.', blocks: [{ type: 'basket_plan' }] }, false],
])('takes an answer for the list before it, shown anew: %s', (_, answer, expected) => {
  // The earlier answer ends in a list, so an answer must consist of a single list, without words,
  // to take its place.
  const before = { message_id: '1', direction: 'OUTBOUND', blocks: [{ type: 'brief' }, { type: 'basket_plan' }] };
  expect(renewsPart({ message_id: '2', direction: 'OUTBOUND', ...answer }, before)).toBe(expected);
});
