import { agentCustomersIn } from '../records/agentCustomer';
import { wholesaleOffersIn } from '../records/wholesaleOffer';
import { addWholesaleSelling } from '../samples/wholesaleSelling';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const idOf = (wanted: string) => agentCustomersIn(world).find(({ name }) => name === wanted)?.customerId;
    const [sellerId, buyerId] = [idOf('Amina Nansubuga'), idOf('Charles Okot')];
    if (!sellerId || !buyerId) return;
    // People who try the app out order for one of the two and pay for the other. Nobody is there to approve that, so
    // only large orders need it.
    addWholesaleSelling(world, { sellerId, buyerId, approvalFrom: '1500000.00', costCentre: 'Shop in Kisenyi' });
    // Enough goods for the lower price, which begins at a quantity of ten.
    for (const offer of wholesaleOffersIn(world)) if (offer.shopId === 'phone-centre') offer.stock = 40;
  },
};
