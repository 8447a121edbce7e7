import { agentCustomersIn } from '../records/agentCustomer';
import { fillCart, type Goods } from '../samples/customerShopping';
import type { Situation } from '../server/Family';

/** By customer: what a shop delivers free, what no motorcycle carries, and what nobody has to bring. */
const CARTS: Record<string, Goods> = {
  'Esther Nabirye': { 'super-rice-5-kg--owino': 2, 'cooking-oil-2-litres--owino': 1 },
  'Hassan Kiggundu': { 'cement-50-kg--bukoto-hardware': 12 },
  'Agnes Nakimuli': { 'phone-antivirus-for-1-year--phone-clinic': 1, 'phone-screen-repair--phone-clinic': 1 },
};

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    for (const { name, customerId } of agentCustomersIn(world)) {
      const goods = CARTS[name];
      if (goods) fillCart(world, customerId, goods);
    }
  },
};
