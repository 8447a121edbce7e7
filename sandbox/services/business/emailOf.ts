import { accountsIn } from '../../records/account';
import { agentCustomersIn } from '../../records/agentCustomer';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';

/**
 * The e-mail address at which a customer gets invitations. Customers from the agents' list have one made of their name:
 * Amina Nansubuga reads what goes to amina.nansubuga@gmail.com.
 */
export function emailOf(world: World, { customerId, name }: Shopper): string {
  const isListed = agentCustomersIn(world).some((one) => one.customerId === customerId);
  const account = accountsIn(world).find(({ actors }) => actors.some(({ id }) => id === customerId));
  const own = `${name.split(/\s+/).join('.')}@gmail.com`;
  return ((!isListed && account?.email) || own).toLowerCase();
}
