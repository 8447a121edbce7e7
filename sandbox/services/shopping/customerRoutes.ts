import { CITIES } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import type { Call, Route, SignedIn, SignedInRoutes } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { shopperOf } from './shopperOf';

/** The customer of the agent's open context, or the one who is signed in. */
export function whoShops(world: World, { session, assistance }: SignedIn): Shopper {
  if (assistance) return shopperOf(world, assistance.customer_id);
  if (session.actor.type === 'CUSTOMER') return shopperOf(world, session.actor.id);
  throw new Refusal(403, 'Open a customer first.');
}

type Work = (call: Call, customer: Shopper, who: SignedIn) => unknown;

/** Paths that serve one customer; nobody reaches another one's records through them. */
export function customerRoutes(routes: Record<Route, Work>): SignedInRoutes {
  return Object.fromEntries(
    Object.entries(routes).map(([route, work]) => [
      route,
      (call: Call, who: SignedIn) => work(call, whoShops(call.world, who), who),
    ]),
  );
}

/** What customers do only by themselves, never through an agent. */
export function ownRoutes(routes: Record<Route, Work>): SignedInRoutes {
  const alone = (work: Work) => (call: Call, customer: Shopper, who: SignedIn) => {
    if (who.assistance) throw new Refusal(403, 'Only the customer can do this, on their own phone.');
    return work(call, customer, who);
  };
  return customerRoutes(Object.fromEntries(Object.entries(routes).map(([route, work]) => [route, alone(work)])));
}

/** The same below a base path, for routes that others have, too, such as those of a wallet. */
export const ownRoutesBelow = (base: string, routes: SignedInRoutes): SignedInRoutes =>
  ownRoutes(
    Object.fromEntries(
      Object.entries(routes).map(([route, work]) => [
        route.replace(' ', ` ${base}`),
        (call, _, who) => work(call, who),
      ]),
    ),
  );

/** Paths whose answers depend on where the customer shops. Without an area, they refuse all calls that name no town. */
export function areaRoutes(routes: Record<Route, Work>): SignedInRoutes {
  const inArea = (work: Work) => (call: Call, customer: Shopper, who: SignedIn) => {
    const namesTown = CITIES.some(({ id }) => id === call.query.city_id);
    if (customer.wardId || customer.deliverTo || namesTown) return work(call, customer, who);
    throw new Refusal(409, 'Choose your area to see what can be delivered.', { name: 'AreaSelectionRequiredError' });
  };
  return customerRoutes(Object.fromEntries(Object.entries(routes).map(([route, work]) => [route, inArea(work)])));
}
