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
    // Whoever tries the app out orders for the one and pays for the other, and nobody is there to approve it.
    addWholesaleSelling(world, { sellerId, buyerId, approvalFrom: '1500000.00', costCentre: 'Shop in Kisenyi' });
    // Enough for its lower price, which begins at ten.
    for (const offer of wholesaleOffersIn(world)) if (offer.shopId === 'phone-centre') offer.stock = 40;
  },
};
