/*
 * Gives one customer, found by name, a meal order placed 5 minutes ago and expected in 15 to 25
 * minutes. Without that customer it adds nothing.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { order, ordersIn } from '../records/order';
import { ordered } from '../samples/customerShopping';
import type { Situation } from '../server/Family';

/** A meal in the kitchen. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const amina = agentCustomersIn(world).find(({ name }) => name === 'Amina Nansubuga');
    if (!amina) return;
    const { customerId } = amina;
    const items = ordered(world, { rolex: 2, kikomando: 1 });
    const placedAt = world.timeIn(-5 * 60);
    const estimate = { earliest: world.timeIn(15 * 60), latest: world.timeIn(25 * 60) };
    // `unshift` puts the order before those that are already in the list.
    ordersIn(world).unshift(
      order({ number: 'MRV-104315', customerId, placedAt, changedAt: placedAt, estimate, items }),
    );
  },
};
