import { NO_POLICY, procurementPoliciesIn } from '../../records/procurementPolicy';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import type { Buyer } from './buyerRoutes';
import { orderTotal } from './orders';

/** Whether the caller is a member of the business. Agents may not decide, and know the business by another id. */
const isMember = ({ businessId, shownId }: Buyer) => businessId === shownId;

/** What the spending rules of the business say about sending or paying an order as it is now. */
export function approvalCheck(world: World, order: WholesaleOrder, buyer: Buyer) {
  const policy = procurementPoliciesIn(world).get(order.businessId) ?? NO_POLICY;
  const { approval_threshold: threshold, cost_centres } = policy;
  const isGroupMissing = policy.require_cost_centre && !order.costCentre;
  const total = orderTotal(world, order);
  const required = threshold !== null && Number(total ?? 0) > Number(threshold);
  const current = order.approval !== null && order.approval.approved_total === total;
  return {
    required,
    can_submit: !isGroupMissing && (!required || (current && order.approval?.status === 'APPROVED')),
    centre_missing: isGroupMissing,
    cost_centres,
    current,
    can_decide: isMember(buyer),
    reason: required ? `Orders above UGX ${Number(threshold).toLocaleString('en-US')} need approval.` : null,
  };
}

export function requireApproval(world: World, order: WholesaleOrder, buyer: Buyer): void {
  const { can_submit, centre_missing } = approvalCheck(world, order, buyer);
  if (centre_missing) throw new Refusal(403, 'Choose a spending group first.');
  if (!can_submit) throw new Refusal(403, 'This order needs an approval first.');
}
