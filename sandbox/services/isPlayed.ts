import { agentCustomersIn } from '../records/agentCustomer';
import { sessionsIn } from '../records/session';
import { shopOwnersIn } from '../records/shopOwner';
import type { World } from '../server/World';
import { isServed } from './assistance';

const STAYS_MS = 10 * 60_000;

/** The person behind an id: for a shop, its owner. */
const personOf = (world: World, id: string): string =>
  [...shopOwnersIn(world)].find(([, shopId]) => shopId === id)?.[0] ?? id;

/** Whether this person's own app has made a call in the last minutes. */
export const isHere = (world: World, person: string): boolean =>
  sessionsIn(world).some(
    ({ actor, lastActiveAt }) => actor.id === person && Date.parse(lastActiveAt) > world.now() - STAYS_MS,
  );

/** Whether a visitor plays this person or shop now: an agent serves them, or their own app is in use. */
export function isPlayed(world: World, id: string): boolean {
  const person = personOf(world, id);
  return isHere(world, person) || isServed(world, person);
}

/**
 * Whether `who` answers `towards` by themselves now. People and shops that no visitor can play always do. A customer of
 * the agents' list does so while a visitor plays the other side, and their shop while an agent serves the other side;
 * neither does while a visitor plays them.
 */
export function actsAlone(world: World, who: string, towards: string): boolean {
  const person = personOf(world, who);
  if (!agentCustomersIn(world).some(({ customerId }) => customerId === person)) return true;
  const isAgents = isServed(world, towards) && !isHere(world, towards);
  return (person === who ? isPlayed(world, towards) : isAgents) && !isPlayed(world, who);
}
