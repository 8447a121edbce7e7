import { agentCustomersIn } from '../records/agentCustomer';
import { addWholesaleDrafts } from '../samples/wholesaleDrafts';
import type { Situation } from '../server/Family';
import { addOrder } from '../services/wholesale/orders';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const charles = agentCustomersIn(world).find(({ name }) => name === 'Charles Okot');
    if (!charles) return;
    addWholesaleDrafts(world, charles.customerId);
    // Ready to collect.
    addOrder(world, {
      businessId: charles.customerId,
      shopId: 'owino',
      lines: [{ offerId: 'bulk-cooking-oil-2-litres--owino', quantity: 4 }],
      lifecycle: 'AT_PUDO',
      costCentre: 'Market stall',
      paid: true,
      payment: { state: 'SUCCEEDED', provider: 'AIRTEL' },
      destination: { type: 'PUDO_STATION', id: 'pudo-nakasero' },
      deliveryMode: 'MAREVO_DELIVERY',
      submittedAt: world.timeIn(-24 * 3600),
    });
  },
};
