import { newcomersIn } from '../../records/agentCustomer';
import { shopOwnersIn } from '../../records/shopOwner';
import type { Call, Route, SignedIn, SignedInRoutes } from '../../server/Family';
import { Refusal } from '../../server/Refusal';

/** The business that buys. */
export interface Buyer {
  businessId: string;
  /** The id by which the client knows the business. An agent's app knows it by the assistance context. */
  shownId: string;
}

/** A business that keeps a shop. */
interface Seller {
  businessId: string;
  shopId: string;
}

type Work<Who = Buyer> = (call: Call, who: Who) => unknown;

const at = (
  prefix: string,
  routes: Record<Route, Work>,
  whoBuys: (who: SignedIn, call: Call) => Buyer,
): SignedInRoutes =>
  Object.fromEntries(
    Object.entries(routes).map(([route, work]) => [
      route.replace(' ', ` ${prefix}`),
      (call: Call, who: SignedIn) => work(call, whoBuys(who, call)),
    ]),
  );

function agentsBusiness({ assistance }: SignedIn, { world }: Call): Buyer {
  if (!assistance) throw new Refusal(403, 'Open a customer first.');
  if (newcomersIn(world).has(assistance.customer_id)) {
    throw new Refusal(403, 'This customer has no business. Use “Shop for customer” instead.');
  }
  return { businessId: assistance.customer_id, shownId: assistance.id };
}

function ownBusiness({ session: { actor } }: SignedIn): Buyer {
  if (actor.type !== 'MERCHANT') throw new Refusal(403, 'Only members of the business can open this.');
  return { businessId: actor.id, shownId: actor.id };
}

/** Paths for the members of a business alone, such as its approvals. */
export const memberRoutes = (routes: Record<Route, Work>, prefix = '/merchants/wholesale') =>
  at(prefix, routes, ownBusiness);

/** Paths for the members of a business that keeps a shop. */
export const shopRoutes = (routes: Record<Route, Work<Seller>>, prefix?: string) =>
  memberRoutes(
    Object.fromEntries(
      Object.entries(routes).map(([route, work]): [string, Work] => [
        route,
        (call, { businessId }) => {
          const shopId = shopOwnersIn(call.world).get(businessId);
          if (!shopId) throw new Refusal(403, 'This business has no shop.');
          return work(call, { businessId, shopId });
        },
      ]),
    ),
    prefix,
  );

/** Paths for the members of a business, and for agents who buy for it. Each path stands below both prefixes. */
export const buyerRoutes = (routes: Record<Route, Work>): SignedInRoutes => ({
  ...at('/agents/wholesale-discovery', routes, agentsBusiness),
  ...memberRoutes(routes),
});
