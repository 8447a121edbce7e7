import { accountsIn } from '../../records/account';
import { agentCustomersIn } from '../../records/agentCustomer';
import { WARDS } from '../../records/places';
import { type Shopper, shopper, shoppersIn } from '../../records/shopper';
import type { World } from '../../server/World';

/** What is known of a customer, from the agent's list or the customer's own account. An address may name the area. */
export function shopperOf(world: World, customerId: string): Shopper {
  const known = shoppersIn(world).get(customerId);
  if (known) return known;
  const listed = agentCustomersIn(world).find((one) => one.customerId === customerId);
  const account = accountsIn(world).find(({ actors }) => actors.some(({ id }) => id === customerId));
  const added = shopper({
    customerId,
    name: listed?.name ?? account?.fullName,
    phone: listed?.phone ?? account?.phoneNumber,
    wardId: WARDS.find(({ name }) => listed?.address.includes(name))?.id ?? null,
  });
  shoppersIn(world).set(customerId, added);
  return added;
}
