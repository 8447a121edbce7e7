import { order } from '../../records/order';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { wantsToCancel } from './wantsToCancel';

const { items } = order({ items: ordered(new World('test'), { rolex: 2, kikomando: 1 }) });

test.each([
  'Cancel order',
  'cancle it',
  'I want to cancel before collection. The rider is far.',
  'Cancel the order please\nI would like to talk to a person.',
  'Hello, cancel my order',
  'Good morning. Kindly cancel this order, I have no money.',
  'Ssebo, pliz cancel',
  'I ordered by mistake, please cancel and refund me',
  'Can you cancel my order?',
  'Could you please help me and cancel it if possible?',
  'Am requesting you to cancel the food',
  'Me I want to cancel',
  "I'd like to cancel an order",
  'I want my order cancelled',
  'The customer wants to cancel.',
  "I don't want it any more, please cancel",
  "Why is it taking so long? It's late, cancel.",
  'Please cancel the rolex and the kikomando',
  'Do not cancel it. No, sorry, cancel it.',
  'Cancel only the rolex. No, sorry, cancel the order.',
  'Cancel my order. I only have 5,000. The rolex is late, and I have other plans.',
])('"%s" is a wish to cancel', (text) => expect(wantsToCancel(text, items)).toBe(true));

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
  'I want to cancel before collection. Only the rolex please',
  'Cancel one rolex',
  'Please cancel the second item',
  'I want to cancel a part of it',
  'Please cancel my other order',
  'Please cancel that request',
])('"%s" is none, or needs a person', (text) => expect(wantsToCancel(text, items)).toBe(false));
