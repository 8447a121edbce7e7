import type { OrderedItem } from '../records/order';
import { statedOf } from '../samples/offerFacts';
import type { Family } from '../server/Family';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCarried } from '../services/shopping/isCarried';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { saleOf } from '../services/shopping/marketplace';
import { nameWithVariant } from '../services/shopping/orderedItem';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';

const COVERED = /phone|appliance/;

/** The warranty that the shop states. Most state none: phones and appliances then have twelve months. */
function warrantyOf(world: World, item: OrderedItem): { months: number; by?: string } | undefined {
  const stated = statedOf(item);
  if ('warranty' in stated) return stated.warranty;
  const isCovered = isCarried(item) && COVERED.test(saleOf(world, item.offerId).product.categoryId);
  return isCovered ? { months: 12 } : undefined;
}

/** What shops say about an order, and what they answer for. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /merchant-notices': (call, customer) => {
      // Codes and repairs don't travel: they make no shop late, and aren't late themselves.
      const parts = shopParts(orderOf(call, customer)).filter(({ items }) => items.some(isCarried));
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
      items: shopParts(orderOf(call, customer)).flatMap(({ order, lineId, shop, items }) =>
        (isCancelled(order) ? [] : items).map((item, index) => {
          const warranty = warrantyOf(call.world, item);
          return {
            order_line_item_id: `${lineId}-${index + 1}`,
            product_name: nameWithVariant(item),
            merchant_name: shop.name,
            answer: warranty
              ? `${warranty.by ?? 'The shop'} repairs or replaces it for ${warranty.months} months.`
              : 'It has no warranty.',
            warranty: warranty ? { exclusions: 'damage by water or a fall' } : null,
          };
        }),
      ),
      note: 'Keep the receipt: the shop may ask for it.',
    }),
  }),
};
