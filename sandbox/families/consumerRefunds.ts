import { ordersIn } from '../records/order';
import { type Refund, refund, refundsIn } from '../records/refund';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { paidFor } from '../services/shopping/paidFor';
import { goodsIn } from '../services/shopping/pricing';

const ordersOf = ({ world }: Call, { customerId }: Shopper) =>
  ordersIn(world).filter((order) => order.customerId === customerId);

/** Each request opens a refund, also a second one for the same part of an order. */
function cancel(call: Call, customer: Shopper) {
  const part = ordersOf(call, customer)
    .flatMap(shopParts)
    .find(({ lineId }) => lineId === call.body.orderLineId);
  if (!part) throw new Refusal(404, 'This item is not in your orders.');
  const { order, lineId, items } = part;
  const paid = paidFor(order, items);
  const asked = Number(call.body.amount);
  // A client that names the whole price means all that was paid, with a tax that the shop has added.
  const amount = asked >= goodsIn({ lines: items }) ? paid : Math.min(asked, paid);
  const opened = refund({ orderId: order.id, lineId, amount });
  refundsIn(call.world).push(opened);
  return { refund_id: opened.id };
}

const DECISION: Record<Refund['status'], [status: string, text: string]> = {
  REQUESTED: ['PENDING', 'Waiting for a decision'],
  APPROVED: ['APPROVED', 'Approved, not yet sent'],
  POSTED: ['PROCESSING', 'Being sent'],
  REJECTED: ['REJECTED', 'Not approved'],
};

const PAYOUT: Partial<Record<NonNullable<Refund['payout']>, [status: string, text: string]>> = {
  PAID: ['COMPLETED', 'Sent'],
  FAILED: ['FAILED', 'The transfer did not go through yet'],
};

function decisionOf({ id, amount, status, payout }: Refund) {
  const [refund_status, refund_status_text] = (payout && PAYOUT[payout]) ?? DECISION[status];
  const decision =
    status === 'REJECTED' ? { decision: 'REJECTED', reason: 'The shop had sent the item already.' } : null;
  return {
    refund_id: id,
    amount: String(amount),
    refund_status,
    refund_status_text,
    can_dispute: !!decision,
    decision,
  };
}

/** Cancelling a part of an order, and the money that comes back. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'POST /cancellations': cancel,
    'GET /refunds/:refund/status': (call, customer) => {
      const known = refundsIn(call.world).find(({ id }) => id === call.params.refund);
      if (!known || !ordersOf(call, customer).some(({ id }) => id === known.orderId)) {
        throw new Refusal(404, 'This refund does not exist.');
      }
      return { status: known.status, payout_status: known.payout ?? null, amount: String(known.amount) };
    },
    'GET /orders/:order/refund-decisions': (call, customer) => {
      const order = orderOf(call, customer);
      return {
        refunds: refundsIn(call.world)
          // Goods that were cancelled before they were paid have a refund of 0, which nobody needs to see.
          .filter(({ orderId, amount }) => orderId === order.id && amount > 0)
          .map(decisionOf),
      };
    },
  }),
};
