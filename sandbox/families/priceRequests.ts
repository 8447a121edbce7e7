import { priceRequest, priceRequestsIn } from '../records/priceRequest';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { memberRoutes, shopRoutes } from '../services/wholesale/buyerRoutes';
import { offerById } from '../services/wholesale/offers';
import {
  agreeToPrice,
  closeRequest,
  orderAtAgreedPrice,
  quotePrice,
  requestById,
  requestsOf,
  requestView,
} from '../services/wholesale/priceRequests';

/** A business asks shops for better prices, and both sides go on until one agrees. */
export const family: Family = {
  base: '',
  signedIn: {
    ...memberRoutes({
      'GET /rfqs': ({ world }, { businessId }) => ({
        rfqs: requestsOf(world, { businessId }).map((one) => requestView(world, one, 'BUYER')),
      }),
      'POST /rfqs': ({ world, body }, { businessId }) => {
        const wanted = (Array.isArray(body.lines) ? body.lines : []).map(record).map((line) => ({
          offerId: offerById(world, text(line.merchant_product_id).replace(/^stock-/, '')).id,
          quantity: Number(line.quantity),
        }));
        const shops = Array.isArray(body.seller_merchant_ids) ? body.seller_merchant_ids.map(String) : [];
        const isWhole = wanted.every(({ quantity }) => Number.isSafeInteger(quantity) && quantity > 0);
        if (wanted.length === 0 || shops.length === 0 || !isWhole) throw new Refusal(400, 'Say what you want to buy.');
        const refused: object[] = [];
        const created = shops.flatMap((shopId) => {
          const lines = wanted.filter(({ offerId }) => offerById(world, offerId).shopId === shopId);
          if (lines.length < wanted.length) {
            refused.push({ seller_merchant_id: shopId, reason: 'This shop does not sell these goods.' });
            return [];
          }
          const asked = priceRequest({ businessId, shopId, lines, note: text(body.note) || null });
          priceRequestsIn(world).unshift(asked);
          return [{ rfq_id: asked.id }];
        });
        return { created, refused };
      },
      'POST /rfqs/:id/counter': ({ world, params, body }, { businessId }) =>
        quotePrice(world, requestById(world, { businessId }, params.id), 'BUYER', body),
      'POST /rfqs/:id/accept': ({ world, params, body }, { businessId }) =>
        agreeToPrice(world, requestById(world, { businessId }, params.id), 'BUYER', body),
      'POST /rfqs/:id/withdraw': ({ world, params, body }, { businessId }) =>
        closeRequest(requestById(world, { businessId }, params.id), 'WITHDRAWN', body),
      'POST /rfqs/:id/order': ({ world, params }, { businessId }) => ({
        purchase_order_id: orderAtAgreedPrice(world, requestById(world, { businessId }, params.id)),
      }),
    }),

    ...shopRoutes({
      'GET /seller/rfqs': ({ world }, { shopId }) => ({
        rfqs: requestsOf(world, { shopId }).map((one) => requestView(world, one, 'SUPPLIER')),
      }),
      'POST /seller/rfqs/:id/quote': ({ world, params, body }, { shopId }) =>
        quotePrice(world, requestById(world, { shopId }, params.id), 'SUPPLIER', body),
      'POST /seller/rfqs/:id/accept': ({ world, params, body }, { shopId }) =>
        agreeToPrice(world, requestById(world, { shopId }, params.id), 'SUPPLIER', body),
      'POST /seller/rfqs/:id/decline': ({ world, params, body }, { shopId }) =>
        closeRequest(requestById(world, { shopId }, params.id), 'DECLINED', body),
    }),
  },
};
