import type { Order } from '../../records/order';
import { type OrderPayment, orderPaymentsIn, type PaymentAttempt, paymentAttempt } from '../../records/orderPayment';
import { refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isCancelled } from './isFinished';
import { orderTotal } from './orderTotal';
import { shopParts } from './orderView';

const money = (amount: number) => amount.toFixed(2);

/** The payment of an order as it stands now. If the provider's time has come, it decides first. */
export function paymentOf(world: World, order: Order): OrderPayment {
  const payment = orderPaymentsIn(world).get(order.id) ?? firstPayment(order);
  orderPaymentsIn(world).set(order.id, payment);
  const [newest] = payment.attempts;
  if (newest?.status === 'PROCESSING' && newest.decidedAt <= world.timeIn(0)) {
    newest.status = (payment.isUnclear && 'STILL_BEING_CONFIRMED') || (payment.refusal ? 'FAILED' : 'SUCCEEDED');
    newest.failure = payment.refusal;
    Object.assign(payment, { refusal: undefined, isUnclear: undefined });
    if (newest.status === 'SUCCEEDED') Object.assign(order, { payment: 'PAID', changedAt: newest.decidedAt });
  }
  // What the customer cancels while a payment is under way is paid with the rest, and its money comes back.
  if (order.payment !== 'PAID' && newest?.status !== 'PROCESSING') leaveOutCancelled(world, order);
  return payment;
}

/** Whether the provider has yet to decide on a payment. Until then, nobody knows what a cancellation gives back. */
export const isPaying = (world: World, order: Order): boolean =>
  paymentOf(world, order).attempts[0]?.status === 'PROCESSING';

/** Leaves cancelled parts out of the coming payment. Nobody has paid for them, so no money comes back. */
function leaveOutCancelled(world: World, order: Order): void {
  const parts = shopParts(order);
  const coming = parts.filter((part) => !isCancelled(part.order));
  for (const one of refundsIn(world)) {
    if (one.orderId === order.id && coming.every(({ lineId }) => lineId !== one.lineId)) one.amount = 0;
  }
  // An order of which nothing is left takes no payment, and shows what it would have cost.
  order.neverPaid = coming.length > 0 ? parts.filter((part) => !coming.includes(part)).map(({ shop }) => shop.id) : [];
}

/** An order that a sample says is paid was paid when it was placed. */
function firstPayment(order: Order): OrderPayment {
  if (order.payment !== 'PAID') return { attempts: [] };
  const { placedAt } = order;
  const paid = { status: 'SUCCEEDED', amount: orderTotal(order), startedAt: placedAt, decidedAt: placedAt } as const;
  return { attempts: [paymentAttempt(paid)] };
}

/**
 * Begins a payment of all that is due; the caller has checked that it may begin. An earlier payment whose outcome was
 * unclear has then failed.
 */
export function beginPayment(world: World, order: Order, by: Partial<PaymentAttempt>): PaymentAttempt {
  const { can_pay, amount_due } = paymentSummary(world, order);
  const { attempts } = paymentOf(world, order);
  const [unclear] = can_pay ? [] : attempts;
  if (unclear) Object.assign(unclear, { status: 'FAILED', failure: 'Nothing was taken: another payment began.' });
  const attempt = paymentAttempt({ amount: Number(amount_due), startedAt: world.timeIn(0), ...by });
  attempts.unshift(attempt);
  return attempt;
}

/** When a paid order was first paid: its customer may have paid for a change since. */
export const paidAt = (world: World, order: Order): string =>
  paymentOf(world, order)
    .attempts.filter(({ status }) => status === 'SUCCEEDED')
    .at(-1)?.decidedAt ?? order.placedAt;

/** The payment in the order's own record; none before anybody has tried to pay. */
export function paymentIntent(world: World, order: Order) {
  const [newest] = paymentOf(world, order).attempts;
  if (order.payment !== 'AWAITING_PAYMENT') return { state: order.payment };
  return newest ? { state: newest.status === 'FAILED' ? 'FAILED' : 'PROVIDER_REQUEST_SENT' } : null;
}

const isWaiting = (status: string) => status === 'PROCESSING' || status === 'STILL_BEING_CONFIRMED';

const MESSAGES = {
  PAID: 'This order is paid.',
  CLOSED: 'This order takes no payment.',
  PROCESSING: 'The payment is waiting to be approved.',
  STILL_BEING_CONFIRMED: 'The mobile money company has not told us yet what became of the payment.',
  FAILED: 'The last payment did not go through. No money was taken.',
  NOT_STARTED: 'Not paid yet. The shop prepares the order once it is paid. Until then, it costs nothing.',
};

const FROM_PEOPLE =
  'Not paid yet. Each seller hands over the item once the order is paid. Until then, it costs nothing.';

/** How far the payment is, for the customer. */
export function paymentSummary(world: World, order: Order) {
  const { attempts, link } = paymentOf(world, order);
  const paid = order.payment === 'PAID';
  const status = attempts[0]?.status ?? 'NOT_STARTED';
  const isClosed = !paid && isCancelled(order);
  const isPending = !paid && isWaiting(status);
  const isOpen = !paid && !isClosed && !isPending;
  const situation = (paid && 'PAID') || (isClosed && 'CLOSED') || (status === 'SUCCEEDED' ? 'NOT_STARTED' : status);
  return {
    order_id: order.id,
    paid,
    can_pay: isOpen,
    // The customer may replace an unclear payment: Marevo asks the provider once more before it takes another one.
    can_change_method: isOpen || (isPending && !isClosed && status === 'STILL_BEING_CONFIRMED'),
    status,
    blocked_reason: (isPending && 'PAYMENT_PENDING') || (isClosed && 'ORDER_NOT_PAYABLE') || null,
    amount_due: money(paid ? 0 : orderTotal(order)),
    order_total: money(orderTotal(order)),
    message: situation === 'NOT_STARTED' && order.isSecondHand ? FROM_PEOPLE : MESSAGES[situation],
    attempts: attempts.map(
      ({ id, provider, status, amount, startedAt, decidedAt, payingNumber, isBySomebodyElse, failure }) => ({
        attempt_id: id,
        provider,
        status,
        amount: money(amount),
        created_at: startedAt,
        resolved_at: isWaiting(status) ? null : decidedAt,
        paying_number: payingNumber ?? null,
        paid_by_someone_else: isBySomebodyElse ?? false,
        failure: failure ? { message: failure } : null,
      }),
    ),
    payment_request: paid
      ? undefined
      : link && { payment_request_id: link.id, status: 'OPEN', expires_at: link.endsAt },
  };
}
