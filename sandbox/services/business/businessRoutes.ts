import { type BusinessAccount, type BusinessMember, businessAccountsIn, DUTIES } from '../../records/businessAccount';
import type { Shopper } from '../../records/shopper';
import type { Call, Route, SignedInRoutes } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { ownRoutes } from '../shopping/customerRoutes';

/** A business, and who asks. */
export interface Membership {
  business: BusinessAccount;
  member: BusinessMember;
  /** The owner may do everything. */
  may: (duty: string) => boolean;
}

/** The owner has all duties. An `ADMIN` also looks after departments, projects and places. */
export const dutiesOf = ({ role, tasks }: BusinessMember): string[] =>
  role === 'OWNER'
    ? Object.keys(DUTIES)
    : [...new Set([...tasks, ...(role === 'ADMIN' ? ['organization.manage'] : [])])];

/** The members who have one of these duties, in words: "Amina Nansubuga or Sarah Namutebi". */
export const whoMay = ({ members }: BusinessAccount, duties: string[]): string =>
  members
    .filter((one) => one.status === 'ACTIVE' && dutiesOf(one).some((duty) => duties.includes(duty)))
    .map(({ name }) => name)
    .join(', ')
    .replace(/, ([^,]*)$/, ' or $1');

export const businessesOf = (world: World, { customerId }: Shopper): Membership[] =>
  businessAccountsIn(world).flatMap((business) =>
    business.members
      .filter((member) => member.customerId === customerId && member.status === 'ACTIVE')
      .map((member) => ({ business, member, may: (duty) => dutiesOf(member).includes(duty) })),
  );

export function membershipOf({ world, params }: Call, customer: Shopper): Membership {
  const found = businessesOf(world, customer).find(({ business }) => business.id === params.business);
  if (!found) throw new Refusal(404, 'This business does not exist, or you are not a member of it.');
  return found;
}

interface BusinessRoute {
  /** The member needs only one of these duties. */
  duties: string[];
  work: (call: Call, membership: Membership) => object;
}

/**
 * Paths below `/consumer/businesses/:business` for its members. Each answer says for which business it is.
 */
export const businessRoutes = (routes: Record<Route, BusinessRoute>): SignedInRoutes =>
  ownRoutes(
    Object.fromEntries(
      Object.entries(routes).map(([route, { duties, work }]) => [
        route,
        (call: Call, customer: Shopper) => {
          const membership = membershipOf(call, customer);
          if (!duties.some(membership.may)) {
            throw new Refusal(403, `Only ${whoMay(membership.business, duties)} can do this in this business.`);
          }
          return { businessId: membership.business.id, ...work(call, membership) };
        },
      ]),
    ),
  );
