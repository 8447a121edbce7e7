/*
 * Checks that messages written together keep their order, and when the sandbox answers in a
 * member's place. Each test starts a World of its own and reads the result from the thread, or
 * from what one member may see of it.
 */
import { account } from '../../records/account';
import { chatMember } from '../../records/chatThread';
import { session, sessionsIn } from '../../records/session';
import { World } from '../../server/World';
import { openAssistance } from '../assistance';
import { visibleMessages } from './chatSides';
import { SUPPORT, startChat } from './startChat';
import { letAnswer, writeMessage } from './writeMessage';

it('shows all that is written within one millisecond, in its order', () => {
  // With the clock held still, all three messages ask for the same millisecond, and only the steps
  // of 0.001 seconds in writeMessage give them an order.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T20:59:59.999Z'));
  const world = new World('one');
  const asker = chatMember({ id: 'grace', name: 'Grace', kind: 'AGENT' });
  const thread = startChat(world, [asker, SUPPORT], {});
  for (const body of ['first', 'second', 'third']) writeMessage(world, thread, { from: 'grace', body });
  expect(visibleMessages(world, thread, asker).map(({ body }) => body)).toEqual(['first', 'second', 'third']);
  clock.mockRestore();
});

it('answers for a customer only while nobody uses their app', () => {
  const world = new World('one');
  const charles = chatMember({ id: 'charles', name: 'Charles', kind: 'CUSTOMER' });
  const thread = startChat(world, [chatMember({ id: 'amina', name: 'Amina', kind: 'CUSTOMER' }), charles], {});
  sessionsIn(world).push(session({ actor: { type: 'CUSTOMER', id: 'charles' } }));
  letAnswer(world, thread, charles);
  expect(thread.messages).toHaveLength(0);
  // isHere wants a call less than ten minutes old, so exactly 600 seconds are enough for Charles
  // to count as gone.
  world.skip(10 * 60);
  letAnswer(world, thread, charles);
  expect(thread.messages).toHaveLength(1);
});

it('answers for a private seller whom an agent serves, since the agent cannot read the question', () => {
  const world = new World('one');
  const charles = chatMember({ id: 'charles', name: 'Charles', kind: 'CUSTOMER' });
  const buyer = chatMember({ id: 'amina', name: 'Amina', kind: 'CUSTOMER' });
  // In a thread of another kind this would keep letAnswer silent through isPlayed. For C2C it asks
  // isHere, which looks only at sessions.
  openAssistance(world, account(), { tab: 't1', customer_id: 'charles' });
  const thread = startChat(world, [buyer, charles], { kind: 'C2C' });
  letAnswer(world, thread, charles);
  expect(thread.messages).toHaveLength(1);
});
