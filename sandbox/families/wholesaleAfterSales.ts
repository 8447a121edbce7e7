/*
 * Serves a buying business once an order is placed: a sheet for receiving the goods, a
 * reconciliation of money and lines, and claims about an order. The first two are worked out from
 * the order at each call and store nothing themselves. Claims are records in a list held by the
 * world, opened against an order and later escalated or withdrawn through one shared helper. The
 * caller's businessId goes into each lookup, so the routes work on that business's own orders and
 * claims.
 */
import { newId } from '../records/newId';
import { type WholesaleClaim, wholesaleClaimsIn } from '../records/wholesaleClaim';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { type Buyer, buyerRoutes } from '../services/wholesale/buyerRoutes';
import { money } from '../services/wholesale/offers';
import { orderFor, orderTotal } from '../services/wholesale/orders';
import { orderView } from '../services/wholesale/orderView';

/**
 * The client sends back the updated_at that it last read, and a different value gets a 409, so a
 * change based on an older copy does not overwrite a newer one. A claim of another business gets
 * the same 404 as an unknown id.
 */
function changeClaim({ world, params, body }: Call, { businessId }: Buyer, change: Partial<WholesaleClaim>): void {
  const claim = wholesaleClaimsIn(world).find((one) => one.claim_id === params.id && one.businessId === businessId);
  if (!claim) throw new Refusal(404, 'This problem does not exist.');
  if (claim.updated_at !== body.expected_updated_at)
    throw new Refusal(409, 'This problem has changed. Check it again.');
  // The new updated_at is merged last, so it wins over one that change might carry.
  Object.assign(claim, change, { updated_at: world.timeIn(0) });
}

/** What follows a delivery: counting the goods, and problems with them. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /purchase-orders/:id/receiving': ({ world, params }, { businessId }) => {
      // No counts are kept here, so a line of 12 shows 12 outstanding and 0 accepted, damaged,
      // rejected or missing.
      const { lifecycle, lines, receipt_status } = orderView(world, orderFor(world, businessId, params.id));
      return {
        can_receive: ['DELIVERED', 'COMPLETED'].includes(lifecycle),
        receipt_status: receipt_status ?? 'AWAITING_RECEIPT',
        lines: lines.map((line) => ({
          ...line,
          outstanding: line.quantity,
          accepted: 0,
          damaged: 0,
          rejected: 0,
          missing: 0,
          base_units_posted: 0,
        })),
        receipts: [],
      };
    },

    'GET /purchase-orders/:id/reconciliation': ({ world, params }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      return {
        money: {
          paid: order.paid ? orderTotal(world, order) : money(0),
          refunded: money(0),
          refunds_pending: money(0),
        },
        lines: orderView(world, order).lines.map(({ line_id, product_name }) => ({
          ...{ line_id, product_name },
          match: 'MATCHED',
          issues: [],
          short_value: money(0),
        })),
      };
    },

    'GET /claims': ({ world, query }, { businessId }) => ({
      claims: wholesaleClaimsIn(world).filter(
        (claim) =>
          claim.businessId === businessId &&
          (!query.purchase_order_id || claim.purchase_order_id === query.purchase_order_id),
      ),
    }),

    'POST /purchase-orders/:id/claims': ({ world, params, body }, { businessId }) => {
      const order = orderView(world, orderFor(world, businessId, params.id));
      const claim: WholesaleClaim = {
        claim_id: newId('claim'),
        businessId,
        purchase_order_id: order.purchase_order_id,
        po_number: order.po_number,
        kind: text(body.kind),
        reason: text(body.reason),
        status: 'OPEN',
        quantity: 0,
        wholesaler: order.wholesaler.business_name,
        buyer: 'My business',
        updated_at: world.timeIn(0),
      };
      // Claims go in at the front, and GET /claims keeps that order, so the newest comes first.
      wholesaleClaimsIn(world).unshift(claim);
      return { claim_id: claim.claim_id };
    },

    'POST /claims/:id/escalate': (call, buyer) => changeClaim(call, buyer, { status: 'ESCALATED' }),
    'POST /claims/:id/withdraw': (call, buyer) => changeClaim(call, buyer, { status: 'WITHDRAWN' }),
  }),
};
