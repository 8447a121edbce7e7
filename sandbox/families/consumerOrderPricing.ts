import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { saleOf } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';

/** What the items of an order cost, and the customer's word that one of them is not genuine. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /pricing': (call, customer) => {
      const { id, items, reportedOffers } = orderOf(call, customer);
      return {
        items: items.map(({ offerId, name, price, quantity }, index) => ({
          order_line_id: `${id}-${index + 1}`,
          merchant_product_id: offerId,
          quantity,
          name,
          variant: null,
          unit_price: String(price),
          promo_discount: '0',
          prepared_food: saleOf(call.world, offerId).meal !== undefined,
          authenticity_report: reportedOffers.includes(offerId) ? 'IN_REVIEW' : null,
        })),
        promotions: [],
        taxes: [],
        note: 'Prices include taxes.',
      };
    },
    'POST /authenticity-reports': (call, customer) => {
      const { items, reportedOffers } = orderOf(call, customer);
      const offerId = text(call.body.merchantProductId);
      if (!items.some((item) => item.offerId === offerId)) throw new Refusal(404, 'This item is not in the order.');
      if (reportedOffers.includes(offerId)) throw new Refusal(409, 'You have reported this item already.');
      reportedOffers.push(offerId);
    },
  }),
};
