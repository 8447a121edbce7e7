/*
 * Exercises the life of an agent's context: it ends when its time runs out, when the same tab
 * opens another, or when the tab is closed, and it serves no other account. Each test builds its
 * own World and moves that world's clock, so nothing really waits.
 */
import { account } from '../records/account';
import { World } from '../server/World';
import { closeAssistance, endAssistanceAfter, liveAssistance, openAssistance } from './assistance';

test('a context serves its own agent until it ends', () => {
  const world = new World('test');
  const [agent, stranger] = [account(), account()];
  const { id } = openAssistance(world, agent, { tab: 'a', customer_id: 'customer-7' });
  expect(liveAssistance(world, agent, id).customer_id).toBe('customer-7');
  expect(() => liveAssistance(world, stranger, id)).toThrow('has ended');

  // Reaches both the context already open and, through the stored duration, the one opened next.
  endAssistanceAfter(world, 20);
  const later = openAssistance(world, agent, { tab: 'b' });
  world.skip(19);
  expect([id, later.id].map((one) => liveAssistance(world, agent, one).id)).toEqual([id, later.id]);
  // 19 + 1 seconds land exactly on the expiry. A live context must expire strictly later than now,
  // so both refuse.
  world.skip(1);
  for (const one of [id, later.id]) expect(() => liveAssistance(world, agent, one)).toThrow('has ended');
});

test('a tab holds one context, and closing it ends only that agent’s', () => {
  const world = new World('test');
  const [agent, other] = [account(), account()];
  const first = openAssistance(world, agent, { tab: 'a' });
  const second = openAssistance(world, agent, { tab: 'a' });
  const foreign = openAssistance(world, other, { tab: 'a' });
  expect(() => liveAssistance(world, agent, first.id)).toThrow('has ended');
  expect(liveAssistance(world, agent, second.id)).toBe(second);

  closeAssistance(world, agent, 'a');
  expect(() => liveAssistance(world, agent, second.id)).toThrow('has ended');
  expect(liveAssistance(world, other, foreign.id)).toBe(foreign);
});
