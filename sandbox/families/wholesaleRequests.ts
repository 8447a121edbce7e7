import { newId } from '../records/newId';
import { regularShopsIn } from '../records/regularShop';
import type { Family } from '../server/Family';
import { shopById } from '../services/shopping/marketplace';
import { memberRoutes } from '../services/wholesale/buyerRoutes';

/** What members of a business ask of shops, and what buyers report to them. Nobody answers here. */
export const family: Family = {
  base: '',
  signedIn: memberRoutes({
    'GET /seller/claims': () => ({ claims: [] }),
    'POST /rfqs': () => ({ created: [{ rfq_id: newId('rfq') }], refused: [] }),

    'POST /relationships/request/:shop': ({ world, params }, { businessId }) => {
      const shopId = shopById(params.shop ?? '').id;
      regularShopsIn(world).push({ businessId, shopId });
    },
  }),
};
