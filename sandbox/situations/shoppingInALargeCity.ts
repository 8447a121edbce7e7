/*
 * Gives a new agent one customer who shops in a city, then changes what holds for the whole world:
 * further fields, night hours and VAT.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addCustomersAndOrders } from '../samples/agentOrders';
import { addCityShopping } from '../samples/cityShopping';
import { NEAREST_RICE } from '../samples/toldOfGoods';
import type { Situation } from '../server/Family';
import { furtherFieldsIn } from '../server/furtherFields';
import { admitAgent } from '../services/agency';
import { nightIn } from '../services/shopping/nightDelivery';
import { vatIn } from '../services/shopping/pricing';

export const situation: Situation = {
  name: 'shopping in a large city',
  start: (world) => {
    addCustomersAndOrders(world, admitAgent(world, addPerson(world, 'An agent')).id, 1);
    const [customer] = agentCustomersIn(world);
    if (customer) addCityShopping(world, customer.customerId);
    furtherFieldsIn(world).push(NEAREST_RICE);
    // From 0 to 24 takes in the whole day, so the outcome doesn't depend on the hour at which the
    // sandbox runs.
    Object.assign(nightIn(world), { from: 0, to: 24 });
    // Kept by world and not by customer.
    vatIn(world).isAdded = true;
  },
};
