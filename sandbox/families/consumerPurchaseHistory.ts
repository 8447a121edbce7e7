import { ordersIn } from '../records/order';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isFinished } from '../services/shopping/isFinished';
import { salesIn } from '../services/shopping/marketplace';
import { shopParts } from '../services/shopping/orderView';

/** What the customer has bought from shops, and what they buy most. */
export const family: Family = {
  base: '/consumer/purchase-history',
  signedIn: customerRoutes({
    'GET /': ({ world, query }, { customerId }) => {
      const items = ordersIn(world)
        .filter((order) => order.customerId === customerId && !order.isSecondHand)
        .flatMap(shopParts)
        .filter(({ order }) => isFinished(order))
        .flatMap(({ items, order }) => items.map((item) => ({ ...item, at: order.placedAt })))
        .filter(({ productId }) => !query.productId || productId === query.productId);
      const times = (offerId: string) => items.filter((item) => item.offerId === offerId).length;
      const usual = [...items].sort((a, b) => times(b.offerId) - times(a.offerId))[0];
      return {
        usual: usual && {
          product_id: usual.productId,
          merchant_id: usual.shop.id,
          merchant_product_id: usual.offerId,
          purchase_count: times(usual.offerId),
          currently_available: salesIn(world).some(({ offer }) => offer.id === usual.offerId && offer.stock > 0),
        },
        purchases: items.map(({ productId, shop, at, price }) => ({
          product_id: productId,
          merchant_id: shop.id,
          purchased_at: at,
          unit_price: String(price),
        })),
      };
    },
  }),
};
