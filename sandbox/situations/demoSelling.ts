import { agentCustomersIn } from '../records/agentCustomer';
import { addPersonalSelling } from '../samples/personalSelling';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const charles = agentCustomersIn(world).find(({ name }) => name === 'Charles Okot');
    if (charles) addPersonalSelling(world, charles.customerId);
  },
};
