import { newId } from '../../records/newId';
import { type WholesaleClaim, wholesaleClaimsIn } from '../../records/wholesaleClaim';
import { type WholesaleOrder, wholesaleOrdersIn } from '../../records/wholesaleOrder';
import type { World } from '../../server/World';
import { money, shopView } from './offers';
import { changeOrder, orderTotal } from './orders';
import { businessName } from './places';
import { isGranted, refunded } from './refunds';

/** A buyer's problem with an order, which waits for the shop. */
export function addClaim(
  world: World,
  { businessId, id, number, shopId }: WholesaleOrder,
  fields: { kind: string; reason: string; [field: string]: unknown },
): WholesaleClaim {
  const claim: WholesaleClaim = {
    claim_id: newId('claim'),
    businessId,
    purchase_order_id: id,
    po_number: number,
    status: 'OPEN',
    outcome: null,
    refund_id: null,
    quantity: 0,
    wholesaler: shopView(shopId).business_name,
    buyer: businessName(world, businessId),
    updated_at: world.timeIn(0),
    ...fields,
  };
  wholesaleClaimsIn(world).unshift(claim);
  return claim;
}

/** Whether a problem waits for the shop, or for Marevo. */
export const isUndecided = ({ status }: WholesaleClaim): boolean => status === 'OPEN' || status === 'ESCALATED';

export const orderOf = (world: World, claim: WholesaleClaim) =>
  wholesaleOrdersIn(world).find(({ id }) => id === claim.purchase_order_id);

/** A problem with what became of its refund. */
export function claimView(world: World, claim: WholesaleClaim) {
  const refund = orderOf(world, claim)?.refunds.find(({ id }) => id === claim.refund_id);
  const isPaid = refund?.status === 'PAID';
  return {
    ...claim,
    refund_status: refund && isGranted(refund) ? 'POSTED' : (refund?.status ?? null),
    payout_status: isPaid ? 'PAID' : null,
    payout_amount: isPaid ? money(refund.amount) : null,
  };
}

/** What was paid for an order and does not go back yet. */
const notRefunded = (world: World, order: WholesaleOrder): number =>
  order.paid ? Number(orderTotal(world, order)) - refunded(order, 'REQUESTED', 'PROCESSING', 'PAID') : 0;

/** The buyer is right, and is to get the money that they asked for. */
export function acceptClaim(world: World, claim: WholesaleClaim): Partial<WholesaleClaim> {
  const order = orderOf(world, claim);
  const amount = order ? Math.min(Number(claim.amount_claimed ?? 0), notRefunded(world, order)) : 0;
  if (!order || amount <= 0) return { status: 'CLOSED', outcome: 'ACCEPTED_NO_REFUND' };
  const refund = { id: newId('refund'), amount, status: 'REQUESTED', reason: String(claim.reason) } as const;
  changeOrder(world, order, 'REFUND_REQUESTED', { refunds: [...order.refunds, refund] });
  return { status: 'CLOSED', outcome: 'ACCEPTED', refund_id: refund.id };
}
