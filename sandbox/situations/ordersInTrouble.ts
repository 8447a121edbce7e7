/*
 * Admits an agent with one customer and adds three sets of samples to this customer: order
 * troubles, delayed orders and decided cases.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addDecidedCases } from '../samples/decidedCases';
import { addDelayedOrders } from '../samples/delayedOrders';
import { addOrderTroubles } from '../samples/orderTroubles';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'orders in trouble',
  start: (world) => {
    const customer = agentCustomer({ agentId: admitAgent(world, addPerson(world, 'An agent')).id });
    // The samples get no more than an id, so the customer is listed first and can be found by it.
    agentCustomersIn(world).push(customer);
    addOrderTroubles(world, customer.customerId);
    addDelayedOrders(world, customer.customerId);
    addDecidedCases(world, customer.customerId);
  },
};
