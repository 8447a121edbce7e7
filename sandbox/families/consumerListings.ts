import { stockAlert, stockAlertsIn } from '../records/stockAlert';
import { GOODS_FACTS } from '../samples/goodsFacts';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { saleOf } from '../services/shopping/marketplace';
import { offerType } from '../services/shopping/offerType';
import { variantsOf } from '../services/shopping/variants';

/** What clients read of one shop's offer besides its price. */
export const family: Family = {
  base: '/consumer/listings',
  signedIn: customerRoutes({
    'GET /:offer/offer': ({ world, params }) => offerType(saleOf(world, params.offer)),
    'GET /:offer/images': ({ world, params }) => {
      const { photos = [] } = GOODS_FACTS[saleOf(world, params.offer).product.id] ?? {};
      return { images: photos.map((photo) => ({ image_id: photo, url: `/category-images/nodes/${photo}.webp` })) };
    },
    'GET /:offer/variants': ({ world, params }) => ({ variants: variantsOf(world, saleOf(world, params.offer)) }),
    'POST /:offer/stock-alert': ({ world, params }, { customerId }) => {
      stockAlertsIn(world).add(stockAlert(customerId, saleOf(world, params.offer).offer.id));
    },
    'DELETE /:offer/stock-alert': ({ world, params }, { customerId }) => {
      stockAlertsIn(world).delete(stockAlert(customerId, saleOf(world, params.offer).offer.id));
    },
  }),
};
