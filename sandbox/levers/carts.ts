/*
 * Puts the goods that a call names into the cart of one of the agents' customers.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { fillCart, type Goods } from '../samples/customerShopping';
import type { OpenRoutes } from '../server/Family';
import { record } from '../server/fields';
import { Refusal } from '../server/Refusal';

export const levers: OpenRoutes = {
  'POST /fill-cart': ({ world, body: { customer = '', goods } }) => {
    // The start of a name is enough, and without a name the empty text fits the first customer.
    const owner = agentCustomersIn(world).find(({ name }) => name.startsWith(String(customer)));
    if (!owner) throw new Refusal(404, 'This world has no such customer.');
    fillCart(world, owner.customerId, record(goods) as Goods);
  },
};
