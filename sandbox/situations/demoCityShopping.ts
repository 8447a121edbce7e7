import { agentCustomersIn } from '../records/agentCustomer';
import { addCityShopping } from '../samples/cityShopping';
import type { Situation } from '../server/Family';
import { refusingPointsIn } from '../services/shopping/pickupPoints';
import { toldFactorsIn } from '../services/shopping/priceFactors';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const customer = agentCustomersIn(world).find(({ name }) => name === 'Betty Achieng');
    if (customer) addCityShopping(world, customer.customerId);
    // The checkout takes the nearest pickup point by itself. People who try the app out meet these two only if they
    // choose them.
    Object.assign(refusingPointsIn(world), { full: 'pudo-mengo', closed: 'pudo-namirembe' });
    toldFactorsIn(world).perKilometre = 100;
  },
};
