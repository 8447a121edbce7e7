/*
 * Pins down when a customer's text counts as a clear wish to cancel a whole order. The first three
 * tables use an order of several pieces, where an unknown word may mean a part of it; the last
 * uses a single piece, where nearly any reason will do. A false result covers both no wish and one
 * that a person has to judge.
 */
import { order } from '../../records/order';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { wantsToCancel } from './wantsToCancel';

/**
 * Builds real order items from goods ids and quantities, in a new world at each call, so the
 * tables share no state.
 */
const itemsOf = (goods: Record<string, number>) => order({ items: ordered(new World('test'), goods) }).items;
/**
 * Two kinds and three pieces, so the rule for a single piece does not apply.
 */
const items = itemsOf({ rolex: 2, kikomando: 1 });

test.each([
  'Cancel order',
  'cancle it',
  'Cancel all of it',
  'I want to cancel before collection. The rider is far.',
  'Cancel the order please\nI would like to talk to a person.',
  'Hello, cancel my order',
  'Good morning. Kindly cancel this order, I have no money.',
  'Ssebo, pliz cancel',
  'I ordered by mistake, please cancel and refund me',
  'Me I want to cancel',
  'The customer wants to cancel.',
  "I don't want it any more, please cancel",
  'I changed my mind, cancel it',
])('"%s" is a wish to cancel', (text) => expect(wantsToCancel(text, items)).toBe(true));

// One leftover is enough for false: "Cancel one rolex" leaves "one rolex", and "Cancel my order?"
// leaves the question mark, which does not separate phrases.
test.each([
  'Where is my food?',
  'How do I cancel?',
  'How can you cancel my order!',
  'How do I please cancel?',
  'Can I cancel?',
  'Can you cancel an order that is paid?',
  'Will you cancel it?',
  'The restaurant wants to cancel my order',
  'I pressed cancel by mistake',
  'Do I have to cancel to change the address?',
  'Why was it cancelled?',
  'Cancellation fee?',
  'Do not cancel',
  "Please don't cancel my order",
  'I don’t want to cancel',
  'I never asked you to cancel',
  'I do not want my order to be cancelled',
  'Can the shop cancel my order?',
  'The rider said please cancel',
  'Somebody said you want to cancel it. I still want it!',
  'If it is not here by 5, cancel it',
  'Cancel my order. Wait, don’t cancel it!',
  'Please cancel. Sorry, I still want it.',
  'Please cancel the kikomando',
  'I want to cancel before collection. Cancel only the rolex.',
  'I want to cancel before collection. Rolex only',
  'I want to cancel before collection. I need only one.',
  'Cancel one rolex',
  'Please cancel the second item',
  'I want to cancel a part of it',
  'Please cancel my other order',
  'Please cancel that request',
  'Cancel my order?',
  'Cancel my order of sugar',
  'Cancel my order. I only have 5,000.',
])('"%s" is none, or needs a person', (text) => expect(wantsToCancel(text, items)).toBe(false));

test.each([
  ['Where is my food?\nCancel my order', true],
  ['Cancel it\nThank you', true],
  ['The rolex\nCancel it', false],
  ['Cancel my order\nOnly the rolex', false],
  ['Cancel my order\nSorry, I changed my mind', false],
])('of several messages, the last that says what is meant counts: %j', (text, wants) =>
  expect(wantsToCancel(text, items)).toBe(wants),
);

// "It is too big" is no known phrase, yet it passes as a reason because the same message asks to
// cancel. "My son will use it" stands in a message without a wish, so it makes the result false.
test.each([
  ['It is too big, please cancel', true],
  ['Please cancel the sugar', true],
  ['She wants to cancel', true],
  ['I found another one pliz cancel it', true],
  ['It is too big, can I cancel', false],
  ['Please cancel. No, I want it', false],
  ['It is late, the seller wants to cancel', false],
  ['Unless he comes now, cancel it', false],
  ['Cancel the delivery, I will collect it', false],
  ['It is too big, please cancel\nMy son will use it', false],
])('one piece is cancelled for any reason, if it is one: "%s"', (text, wants) => {
  expect(wantsToCancel(text, itemsOf({ 'sugar-1-kg--kasozi': 1 }))).toBe(wants);
  // With two pieces of the same goods, every text of the table fails, even "Please cancel the
  // sugar": it could mean one of them.
  expect(wantsToCancel(text, itemsOf({ 'sugar-1-kg--kasozi': 2 }))).toBe(false);
});
