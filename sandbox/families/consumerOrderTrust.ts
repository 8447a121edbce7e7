import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { saleOf } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';

const COVERED = /phone|appliance/;

/** What shops say about an order, and what they answer for. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /merchant-notices': (call, customer) => {
      const parts = shopParts(orderOf(call, customer));
      const isLate = parts.some(({ order }) => isFinished(order));
      const waits = parts.filter(({ order }) => !isFinished(order) && !isCancelled(order));
      return {
        notices: (isLate ? waits : []).map(({ lineId, shop }) => ({
          order_line_id: lineId,
          text: `${shop.name} sends its part of your order later than the others.`,
        })),
      };
    },
    'GET /warranty': (call, customer) => ({
      items: shopParts(orderOf(call, customer)).flatMap(({ lineId, shop, items }) =>
        items.map(({ offerId, name }, index) => {
          const isCovered = COVERED.test(saleOf(call.world, offerId).product.categoryId);
          return {
            order_line_item_id: `${lineId}-${index + 1}`,
            product_name: name,
            merchant_name: shop.name,
            answer: isCovered ? 'The shop repairs or replaces it for 12 months.' : 'It has no warranty.',
            warranty: isCovered ? { exclusions: 'damage by water or a fall' } : null,
          };
        }),
      ),
      note: 'Keep the receipt: the shop may ask for it.',
    }),
  }),
};
