/*
 * Admits an agent with one customer, who has a saved place in Wandegeya and parcels on the way.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { idOf } from '../records/idOf';
import { savedPlace } from '../records/shopper';
import { addPerson } from '../samples/addPerson';
import { addParcelsOnTheWay } from '../samples/parcelsOnTheWay';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';
import { shopperOf } from '../services/shopping/shopperOf';

export const situation: Situation = {
  name: 'parcels on the way',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    // The ward is given by the id that idOf makes, not by its plain name.
    const home = savedPlace({ reverse_geocoded_text: 'Bombo Road, Wandegeya', ward_id: idOf('wandegeya') });
    // Saved before the parcels are added, so that the sample can already find the place.
    shopperOf(world, customer.customerId).places.push(home);
    addParcelsOnTheWay(world, customer.customerId);
  },
};
