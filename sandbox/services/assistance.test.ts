import { account } from '../records/account';
import { World } from '../server/World';
import { endAssistanceAfter, liveAssistance, openAssistance } from './assistance';

test('a context serves its own agent until it ends', () => {
  const world = new World('test');
  const [agent, stranger] = [account(), account()];
  const { id } = openAssistance(world, agent, { customer_id: 'customer-7' });
  expect(liveAssistance(world, agent, id).customer_id).toBe('customer-7');
  expect(() => liveAssistance(world, stranger, id)).toThrow('has ended');

  endAssistanceAfter(world, 20);
  const later = openAssistance(world, agent, {});
  world.skip(19);
  expect([id, later.id].map((one) => liveAssistance(world, agent, one).id)).toEqual([id, later.id]);
  world.skip(1);
  for (const one of [id, later.id]) expect(() => liveAssistance(world, agent, one)).toThrow('has ended');
});
