import { accountsIn } from '../../records/account';
import { agentCustomersIn } from '../../records/agentCustomer';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';

/**
 * Where invitations reach a customer. Those of the agents' list have no address of their own: Amina Nansubuga reads what
 * goes to amina.nansubuga@gmail.com.
 */
export function emailOf(world: World, { customerId, name }: Shopper): string {
  const isListed = agentCustomersIn(world).some((one) => one.customerId === customerId);
  const account = accountsIn(world).find(({ actors }) => actors.some(({ id }) => id === customerId));
  const own = `${name.split(/\s+/).join('.')}@gmail.com`;
  return ((!isListed && account?.email) || own).toLowerCase();
}
