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
    // The checkout asks the nearest one by itself: who tries the app out meets these only by choice.
    Object.assign(refusingPointsIn(world), { full: 'pudo-mengo', closed: 'pudo-namirembe' });
    toldFactorsIn(world).perKilometre = 100;
  },
};
