import type { Call, Family, Route, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';

const METHODS = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'] as const;

/** Paths that other files answer in full. */
const KNOWN = /^(wholesale|instalments|me|chat)\//;

const routes = METHODS.map((method): [Route, (call: Call, who: SignedIn) => unknown] => [
  `${method} /*`,
  ({ params }, { session: { actor } }) => {
    if (KNOWN.test(params['*'] ?? '')) throw new Refusal(404, `Nothing answers /merchants/${params['*']}.`);
    if (actor.type !== 'MERCHANT') throw new Refusal(403, 'Only members of the business can open this.');
    return {};
  },
]);

/**
 * What else a merchant's own app asks for, such as its opening hours. Nothing here keeps any of it, but the calls stand
 * in the list of requests, as all others.
 */
export const family: Family = { base: '/merchants', signedIn: Object.fromEntries(routes) };
