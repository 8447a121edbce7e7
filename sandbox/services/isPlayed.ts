import { agentCustomersIn } from '../records/agentCustomer';
import { sessionsIn } from '../records/session';
import { shopOwnersIn } from '../records/shopOwner';
import type { World } from '../server/World';
import { isServed } from './assistance';

const STAYS_MS = 10 * 60_000;

/** Who stands behind an id: a shop belongs to somebody. */
const personOf = (world: World, id: string): string =>
  [...shopOwnersIn(world)].find(([, shopId]) => shopId === id)?.[0] ?? id;

/** Their own app has just asked for something. */
const isHere = (world: World, person: string): boolean =>
  sessionsIn(world).some(
    ({ actor, lastActiveAt }) => actor.id === person && Date.parse(lastActiveAt) > world.now() - STAYS_MS,
  );

/** Whether a visitor plays this person or shop now: an agent serves them, or their own app is in use. */
export function isPlayed(world: World, id: string): boolean {
  const person = personOf(world, id);
  return isHere(world, person) || isServed(world, person);
}

/**
 * Whether somebody answers by themselves now. Whom a visitor can play does so only towards somebody who is played, and
 * only while nobody plays them; a shop with an owner leaves all but agents to its visitor. All others always answer.
 */
export function actsAlone(world: World, who: string, towards: string): boolean {
  const person = personOf(world, who);
  if (!agentCustomersIn(world).some(({ customerId }) => customerId === person)) return true;
  const isAgents = isServed(world, towards) && !isHere(world, towards);
  return (person === who ? isPlayed(world, towards) : isAgents) && !isPlayed(world, who);
}
