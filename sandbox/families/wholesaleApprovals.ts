/*
 * Lets members of a business set a spending policy, ask for approval of an order and decide on it.
 * The policy is one record for each business id, while an approval lives on its order, so the list
 * of approvals is a filter over the orders. An approval starts as PENDING with the total it was
 * asked for, and a decision moves it out of that state. Writes to either need the timestamp or
 * version that the client last read.
 */
import { NO_POLICY, procurementPoliciesIn } from '../records/procurementPolicy';
import { wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { memberRoutes } from '../services/wholesale/buyerRoutes';
import { money, shopView } from '../services/wholesale/offers';
import { changeOrder, orderFor, orderTotal, requireState, requireVersion } from '../services/wholesale/orders';
import { priceIn } from '../services/wholesale/sellerOffers';

/**
 * The status found here is stored in the approval and is also handed to changeOrder as its third
 * argument, where the asking route passes APPROVAL_ASKED.
 */
const BECOMES: Record<string, string> = { APPROVE: 'APPROVED', RETURN: 'CHANGES_REQUESTED', REJECT: 'REJECTED' };

/** The approvals that a business wants for large orders. */
export const family: Family = {
  base: '',
  signedIn: memberRoutes({
    'GET /procurement/approvals': ({ world }, { businessId }) => ({
      approvals: wholesaleOrdersIn(world)
        .filter((order) => order.businessId === businessId && order.approval)
        .map((order) => ({
          purchase_order_id: order.id,
          wholesaler: shopView(order.shopId).business_name,
          total: orderTotal(world, order),
          po_number: order.number,
          mine: true,
          status: order.approval?.status,
        })),
    }),
    'GET /procurement/policy': ({ world }, { businessId }) => ({
      policy: procurementPoliciesIn(world).get(businessId) ?? NO_POLICY,
      can_edit: true,
    }),
    'PUT /procurement/policy': ({ world, body }, { businessId }) => {
      const known = procurementPoliciesIn(world).get(businessId) ?? NO_POLICY;
      // An omitted expected_updated_at counts as null, so it matches only a policy whose
      // updated_at is null too.
      if (known.updated_at !== (body.expected_updated_at ?? null)) {
        throw new Refusal(409, 'The spending rules have changed. Check them again.');
      }
      const limit = text(body.approval_threshold);
      // The spread makes a new object, so the shared NO_POLICY stays unchanged for other
      // businesses. A call without a limit sets the threshold to null.
      const policy = {
        ...known,
        approval_threshold: limit ? money(priceIn(limit)) : null,
        updated_at: world.timeIn(0),
      };
      procurementPoliciesIn(world).set(businessId, policy);
      return policy;
    },

    'POST /purchase-orders/:id/approval': ({ world, params, body }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      requireState(order, 'DRAFT', 'AWAITING_PAYMENT');
      requireVersion(order, body.expected_version);
      const total = orderTotal(world, order);
      // The client repeats the total it was shown, and approved_total then records that same
      // amount. An order that has no total yet gets the same refusal.
      if (!total || total !== body.expected_total) {
        throw new Refusal(409, 'The total has changed. Check the order again.');
      }
      const approval = { status: 'PENDING', approved_total: total, note: text(body.note) || null };
      changeOrder(world, order, 'APPROVAL_ASKED', { approval });
    },

    'POST /purchase-orders/:id/approval/decide': ({ world, params, body }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      requireVersion(order, body.expected_version);
      const status = BECOMES[text(body.decision)];
      // A second decision on the same request fails here, because the first one has already
      // replaced PENDING.
      if (!status || order.approval?.status !== 'PENDING') throw new Refusal(409, 'Nobody waits for this decision.');
      // The approved_total is carried over, and the asker's note stays unless the decision brings
      // its own.
      const approval = { ...order.approval, status, note: text(body.note) || order.approval.note };
      changeOrder(world, order, status, { approval });
    },
  }),
};
