import { procurementPoliciesIn } from '../records/procurementPolicy';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { memberRoutes } from '../services/wholesale/buyerRoutes';
import { changeOrder, orderFor, orderTotal, requireState, requireVersion } from '../services/wholesale/orders';

const BECOMES: Record<string, string> = { APPROVE: 'APPROVED', RETURN: 'CHANGES_REQUESTED', REJECT: 'REJECTED' };

/** The approvals that a business wants for large orders. */
export const family: Family = {
  base: '',
  signedIn: memberRoutes({
    'PUT /procurement/policy': ({ world, body }, { businessId }) => {
      const policy = { approval_threshold: text(body.approval_threshold) || null, updated_at: world.timeIn(0) };
      procurementPoliciesIn(world).set(businessId, policy);
      return policy;
    },

    'POST /purchase-orders/:id/approval': ({ world, params, body }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      requireState(order, 'DRAFT', 'AWAITING_PAYMENT');
      requireVersion(order, body.expected_version);
      const total = orderTotal(world, order);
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
      if (!status || order.approval?.status !== 'PENDING') throw new Refusal(409, 'Nobody waits for this decision.');
      const approval = { ...order.approval, status, note: text(body.note) || order.approval.note };
      changeOrder(world, order, status, { approval });
    },
  }),
};
