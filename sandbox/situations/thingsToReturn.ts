import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { type Order, order, ordersIn } from '../records/order';
import { addPerson } from '../samples/addPerson';
import { type Goods, ordered } from '../samples/customerShopping';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

const ORDERS: [number: string, goods: Goods, fields?: Partial<Order>][] = [
  ['MRV-104301', { 'front-brake-pads-for-saloon-cars--motor-spares': 1 }],
  [
    'MRV-104302',
    {
      'phone-with-radio-and-torch--phone-centre': 3,
      'steam-iron--kasozi': 1,
      'claw-hammer--bukoto-hardware': 1,
      'tray-of-30-eggs--nakasero-fresh': 1,
    },
  ],
  ['MRV-104303', { 'fast-charger-with-cable--phone-centre': 1 }, { isSecondHand: true }],
];

const DAY = 24 * 3600;

export const situation: Situation = {
  name: 'things to return',
  start: (world) => {
    const { id: agentId } = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId });
    agentCustomersIn(world).push(customer);
    for (const [number, goods, fields] of ORDERS) {
      ordersIn(world).push(
        order({
          number,
          customerId: customer.customerId,
          state: 'COMPLETE',
          deliveryStates: ['DELIVERED'],
          placedAt: world.timeIn(-3 * DAY),
          changedAt: world.timeIn(-2 * DAY),
          items: ordered(world, goods),
          ...fields,
        }),
      );
    }
  },
};
