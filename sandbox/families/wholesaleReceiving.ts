import { randomBytes } from 'node:crypto';
import { goodsReceiptsIn } from '../records/goodsReceipt';
import { wholesaleClaimsIn } from '../records/wholesaleClaim';
import { type WholesaleOrder, wholesaleOrdersIn } from '../records/wholesaleOrder';
import { PICKUP_POINTS } from '../samples/pickupPoints';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { buyerRoutes, memberRoutes } from '../services/wholesale/buyerRoutes';
import { money, shopView } from '../services/wholesale/offers';
import { changeOrder, orderFor, orderTotal } from '../services/wholesale/orders';
import { receiveGoods, receivingSheet } from '../services/wholesale/receiving';
import { refunded } from '../services/wholesale/refunds';

const ARRIVED = ['DELIVERED', 'COMPLETED'];
const CODE_SECONDS = 30 * 60;

function queueRow(world: World, order: WholesaleOrder) {
  const counted = receivingSheet(world, order).receipts.flatMap(({ lines }) => lines);
  return {
    purchase_order_id: order.id,
    wholesaler: shopView(order.shopId).business_name,
    po_number: order.number,
    unbooked_lines: counted.filter(({ accepted, posted_at }) => accepted > 0 && !posted_at).length,
    open_claims: wholesaleClaimsIn(world).filter(
      (claim) => claim.purchase_order_id === order.id && claim.status === 'OPEN',
    ).length,
  };
}

/** Counting goods that arrived, and adding them to the buyer's own stock. */
export const family: Family = {
  base: '',
  signedIn: {
    ...buyerRoutes({
      'GET /purchase-orders/:id/receiving': ({ world, params }, { businessId }) =>
        receivingSheet(world, orderFor(world, businessId, params.id)),

      'GET /purchase-orders/:id/reconciliation': ({ world, params }, { businessId }) => {
        const order = orderFor(world, businessId, params.id);
        return {
          money: {
            paid: order.paid ? orderTotal(world, order) : money(0),
            refunded: money(refunded(order, 'PAID')),
            refunds_pending: money(refunded(order, 'REQUESTED', 'PROCESSING')),
          },
          lines: receivingSheet(world, order).lines.map((line) => {
            const { line_id, product_name, damaged, rejected, missing, unit_price } = line;
            const issues = Object.entries({ damaged, rejected, missing }).flatMap(([name, count]) =>
              count > 0 ? [`${name.toUpperCase()}_GOODS`] : [],
            );
            return {
              ...{ line_id, product_name, issues },
              match: issues.length > 0 ? 'MISMATCH' : 'MATCHED',
              short_value: money((damaged + rejected + missing) * Number(unit_price)),
            };
          }),
        };
      },

      'POST /purchase-orders/:id/receipts': ({ world, params, body }, { businessId }) => {
        const { id, number } = receiveGoods(world, orderFor(world, businessId, params.id), body);
        return { receipt_id: id, receipt_number: number };
      },

      'POST /purchase-orders/:id/receipts/close': ({ world, params }, { businessId }) =>
        changeOrder(world, orderFor(world, businessId, params.id), 'RECEIVING_CLOSED', { receiptStatus: 'CLOSED' }),
    }),

    ...memberRoutes({
      'GET /receiving': ({ world }, { businessId }) => {
        const arrived = wholesaleOrdersIn(world)
          .filter((order) => order.businessId === businessId && ARRIVED.includes(order.lifecycle))
          .filter(({ receiptStatus }) => receiptStatus !== 'CLOSED');
        const rows = (...states: (string | null)[]) =>
          arrived.filter(({ receiptStatus }) => states.includes(receiptStatus)).map((order) => queueRow(world, order));
        return {
          awaiting: rows(null),
          partial: rows('PARTIALLY_RECEIVED'),
          issues: rows('FULLY_RECEIVED').filter((row) => row.unbooked_lines > 0 || row.open_claims > 0),
        };
      },
      'POST /counter-authorizations': ({ world, body }) => {
        if (!PICKUP_POINTS.some(({ id }) => id === body.facilityId))
          throw new Refusal(404, 'This pickup point is closed.');
        return { code: randomBytes(5).toString('hex').toUpperCase(), expiresAt: world.timeIn(CODE_SECONDS) };
      },

      'POST /receipts/:id/post': ({ world, params, body }, { businessId }) => {
        const receipt = goodsReceiptsIn(world).find(({ lines }) => lines.some(({ id }) => id === params.id));
        const line = receipt?.lines.find(({ id }) => id === params.id);
        if (!receipt || !line) throw new Refusal(404, 'This count does not exist.');
        orderFor(world, businessId, receipt.orderId);
        if (!text(body.buyer_merchant_product_id)) throw new Refusal(422, 'Choose the matching product.');
        line.postedAt ??= world.timeIn(0);
      },
    }),
  },
};
