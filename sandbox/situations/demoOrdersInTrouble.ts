import { agentCustomersIn } from '../records/agentCustomer';
import { addDecidedCases } from '../samples/decidedCases';
import { addOrderTroubles } from '../samples/orderTroubles';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const idOf = (wanted: string) => agentCustomersIn(world).find(({ name }) => name === wanted)?.customerId;
    const [david, florence] = [idOf('David Ssekandi'), idOf('Florence Kabahuma')];
    if (david) addOrderTroubles(world, david);
    if (florence) addDecidedCases(world, florence);
  },
};
