/*
 * Gives four customers one set of sample orders each, so that the sets stay apart.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addDecidedCases } from '../samples/decidedCases';
import { addDelayedOrders } from '../samples/delayedOrders';
import { addOrderTroubles } from '../samples/orderTroubles';
import { addToldOrders } from '../samples/toldOfOrders';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const idOf = (wanted: string) => agentCustomersIn(world).find(({ name }) => name === wanted)?.customerId;
    // The names must stay in the order of the variables. A name that is not found gives undefined,
    // and only that customer's set is left out.
    const [david, florence, harriet, hassan] = [
      'David Ssekandi',
      'Florence Kabahuma',
      'Harriet Nambooze',
      'Hassan Kiggundu',
    ].map(idOf);
    if (david) addOrderTroubles(world, david);
    if (florence) addDecidedCases(world, florence);
    if (harriet) addDelayedOrders(world, harriet);
    if (hassan) addToldOrders(world, hassan);
  },
};
