/*
 * Sets up one agent with two customers for wholesale: the first both buys stock and sells goods,
 * the second is the buyer of those goods.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addWholesaleBuying } from '../samples/wholesaleBuying';
import { addWholesaleSelling } from '../samples/wholesaleSelling';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'goods to sell',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const seller = agentCustomer({ agentId: agent.id });
    const buyer = agentCustomer({ agentId: agent.id, name: 'Charles Okot', phone: '+256701556201' });
    // Both are listed before the samples refer to them by id. The buyer comes last, which matters
    // to code that takes the last customer.
    agentCustomersIn(world).push(seller, buyer);
    addWholesaleBuying(world, seller.customerId);
    addWholesaleSelling(world, { sellerId: seller.customerId, buyerId: buyer.customerId });
  },
};
