/*
 * Makes an agent with one customer, and gives that customer's id first to the wholesale troubles
 * and then to the wholesale drafts. Last of all it sets the stock of two offers.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addWholesaleDrafts } from '../samples/wholesaleDrafts';
import { addWholesaleTroubles } from '../samples/wholesaleTroubles';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';
import { offerById } from '../services/wholesale/offers';

export const situation: Situation = {
  name: 'a business with spending rules',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id, name: 'Charles Okot', phone: '+256701556201' });
    agentCustomersIn(world).push(customer);
    addWholesaleTroubles(world, customer.customerId);
    addWholesaleDrafts(world, customer.customerId);
    // The shops have less in stock than the order and the cart of the business want.
    offerById(world, 'bulk-super-rice-25-kg--kasozi').stock = 8;
    // Both assignments rely on `offerById` handing out the world's own offer; on a copy they would
    // be lost.
    offerById(world, 'bulk-cooking-oil-2-litres--owino').stock = 5;
  },
};
