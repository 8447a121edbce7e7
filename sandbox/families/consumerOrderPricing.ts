import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { asPaid } from '../services/shopping/asPaid';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { discountShares } from '../services/shopping/discountShares';
import { isCancelled } from '../services/shopping/isFinished';
import { saleOf } from '../services/shopping/marketplace';
import { variantText } from '../services/shopping/orderedItem';
import { orderOf } from '../services/shopping/orderOf';
import { addedTaxes } from '../services/shopping/pricing';

/** What the items of an order cost, and the customer's word that one of them is not genuine. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /pricing': (call, customer) => {
      const order = orderOf(call, customer);
      const { id, reportedOffers } = order;
      const { items, promotions, taxAdded } = asPaid(order);
      const shares = discountShares(
        items,
        promotions.reduce((sum, { off }) => sum + off, 0),
      );
      return {
        items: items.map(({ offerId, name, price, quantity, variantOptions }, index) => ({
          order_line_id: `${id}-${index + 1}`,
          merchant_product_id: offerId,
          quantity,
          name,
          variant: variantText({ variantOptions }),
          unit_price: String(price),
          promo_discount: String(shares[index]),
          prepared_food: saleOf(call.world, offerId).meal !== undefined,
          authenticity_report: reportedOffers.includes(offerId) ? 'IN_REVIEW' : null,
        })),
        promotions: promotions.map(({ code, off }) => ({
          code,
          discount_amount: String(off),
          released: isCancelled(order),
        })),
        taxes: addedTaxes(taxAdded),
        note: taxAdded ? 'All other prices include taxes.' : 'Prices include taxes.',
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
