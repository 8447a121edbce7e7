/*
 * Derives what a buying member sees of a stored order, and which steps are open at the moment.
 * Small predicates read its status, lifecycle, payments and receipts; `businessOrderView` joins
 * them with the duties of the member, so paying and receiving need both the right state and the
 * right duty. Nothing here changes an order, so each view has to be built anew after a payment or
 * a delivery.
 */
import type { BusinessOrder, BusinessOrderClaim, BusinessOrderLine } from '../../records/businessOrder';
import type { PaymentAttempt } from '../../records/orderPayment';
import { shoppersIn } from '../../records/shopper';
import type { World } from '../../server/World';
import { networksFor } from '../money/networks';
import { goodsLine, paymentRecord } from '../money/paymentRecord';
import { ugx } from '../money/ugx';
import { type Membership, whoMay } from './businessRoutes';

/** Where businesses collect their goods. */
export const PICKUP_POINT = { label: 'Wandegeya pickup point', address: 'Bombo Road, opposite the market' };

const money = (amount: number) => amount.toFixed(2);

/**
 * Pieces that nobody has accounted for yet: of 10 ordered with 6 accepted, 1 damaged and 1
 * missing, 2 are left. `excess` stays out of it, because it is not part of the ordered quantity.
 */
export const outstandingOf = ({ quantity, accepted, damaged, rejected, missing }: BusinessOrderLine) =>
  quantity - accepted - damaged - rejected - missing;

/**
 * Counts the ordered quantities, not the accepted ones, so damaged or missing goods leave the
 * amount as it was.
 */
const amountOf = ({ lines }: BusinessOrder) =>
  money(lines.reduce((sum, { quantity, price }) => sum + quantity * price, 0));

/** The total of an order; empty until the supplier has agreed to the order. */
export const totalOf = (order: BusinessOrder) => (waitsForSupplier(order) ? '' : amountOf(order));

export const isPaid = ({ payments }: BusinessOrder) => payments.some(({ status }) => status === 'SUCCEEDED');

/** The payment on which the provider has not decided yet. */
export const openPayment = ({ payments }: BusinessOrder) => payments.find(({ status }) => status === 'PROCESSING');

/**
 * A payment in progress blocks a second one, since both could succeed. A failed payment does not
 * block another try.
 */
export const canPay = (order: BusinessOrder) => order.status === 'ACCEPTED' && !isPaid(order) && !openPayment(order);

export const canCollect = ({ lifecycle }: BusinessOrder) => lifecycle === 'AT_PUDO';

/**
 * Turns false as soon as each line is fully accounted for, even before the order is closed; then
 * only `canFinish` can still be true.
 */
export const canCount = (order: BusinessOrder) =>
  isPaid(order) && !order.isCounted && order.lines.some((line) => outstandingOf(line) > 0);

/**
 * One receipt is enough, so an order can be closed while pieces are still outstanding.
 */
export const canFinish = (order: BusinessOrder) => order.receipts.length > 0 && !order.isCounted;

/** What proves a payment of a business. */
export function businessPaymentRecord(buyer: string, order: BusinessOrder, payment: PaymentAttempt): string {
  const total = `Total: ${ugx(Number(amountOf(order)))}`;
  const lines = [`Sold by ${order.supplier}`, ...order.lines.map(goodsLine), total];
  return paymentRecord({ number: order.number, buyer, lines }, payment);
}

export const waitsForSupplier = ({ status }: BusinessOrder) => status === 'AWAITING_REVIEW';

/** Whether a problem waits for the supplier, or for Marevo. */
export const isUndecided = ({ status }: BusinessOrderClaim) => ['OPEN', 'ESCALATED'].includes(status);

/**
 * Unlike `isUndecided`, this includes disputed problems and leaves out escalated ones, so an
 * escalated problem can no longer be withdrawn.
 */
export const isOpenClaim = ({ status }: BusinessOrderClaim) => ['OPEN', 'SUPPLIER_DISPUTED'].includes(status);

/**
 * The keys are values of `lifecycle`, not of `status`. A stage without an entry gets an empty
 * label.
 */
const LABELS: Record<string, string> = {
  AWAITING_REVIEW: 'The supplier checks this order.',
  AWAITING_PAYMENT: 'Pay, and the supplier sends the goods.',
  AT_PUDO: 'The goods wait for you.',
  DELIVERED: 'You have the goods.',
  REJECTED: 'The supplier can’t deliver this order.',
};

function paymentText(order: BusinessOrder): string {
  // Success is looked for first, so an earlier failed try is no longer mentioned once the order is
  // paid.
  if (isPaid(order)) return '';
  if (openPayment(order)) return 'A payment is on its way. Check it before you pay again.';
  return order.payments.length > 0 ? 'The last payment failed.' : '';
}

function receiptStatus({ isCounted, receipts, lines }: BusinessOrder): string {
  // Closing wins over everything below: a closed order with damaged goods is `CLOSED`, not
  // `RECEIVED_WITH_ISSUES`.
  if (isCounted) return 'CLOSED';
  if (receipts.length === 0) return 'NOT_RECEIVED';
  // A part delivery counts as an issue too: 6 accepted of 10 gives this status even if the other 4
  // may still come.
  if (lines.some((line) => line.quantity !== line.accepted || line.excess > 0)) return 'RECEIVED_WITH_ISSUES';
  return 'FULLY_RECEIVED';
}

/**
 * The amount shows here even while the supplier checks the order, whereas `totalOf` leaves it
 * empty in the full view.
 */
export const businessOrderRow = (order: BusinessOrder) => ({
  id: order.id,
  supplier: order.supplier,
  number: order.number,
  status: order.status,
  amount: amountOf(order),
  paid: isPaid(order),
});

/** An order as a member sees it, with the actions that this member may take. */
export function businessOrderView(world: World, order: BusinessOrder, { business, member, may }: Membership) {
  // An order whose `money` is `NONE` can be looked at, but neither paid nor received, whatever
  // duties the member has.
  const hasActions = order.money !== 'NONE';
  const mayReceive = may('purchasing.receive') && hasActions;
  const waiting = openPayment(order);
  // The pickup part exists only while the goods wait, and `allowed` turns false at the moment of
  // the deadline itself.
  return {
    id: order.id,
    supplier: order.supplier,
    number: order.number,
    label:
      order.lifecycle === 'AWAITING_PAYMENT' && !may('purchasing.pay')
        ? `${whoMay(business, ['purchasing.pay'])} can pay for this order.`
        : (LABELS[order.lifecycle] ?? ''),
    version: order.version,
    total: totalOf(order),
    paid: isPaid(order),
    destination: PICKUP_POINT,
    lines: order.lines.map(({ id, name, quantity, unit, price }) => ({
      id,
      name,
      quantity,
      unit,
      total: money(quantity * price),
    })),
    payment: {
      message: paymentText(order),
      canPay: canPay(order) && hasActions && may('purchasing.pay'),
      canCheck: waiting !== undefined,
      canResumeCard: waiting?.provider === 'CARD',
      cardAvailable: true,
      providers: networksFor(shoppersIn(world).get(member.customerId ?? '')?.phone),
      records: order.payments
        .filter(({ status }) => status === 'SUCCEEDED')
        .map((payment) => ({ reference: payment.id, text: businessPaymentRecord(business.name, order, payment) })),
    },
    pickup: canCollect(order)
      ? { state: 'AWAITING_COLLECTION', allowed: world.timeIn(0) < (order.collectBy ?? ''), deadline: order.collectBy }
      : null,
    lifecycle: order.lifecycle,
    orderNumber: order.number.replace('WPO', 'MRV'),
    updates: order.updates,
    testActions: order.money === 'TEST',
    liveActions: order.money === 'LIVE',
    canPin: canCollect(order) && mayReceive,
    receipt: {
      status: receiptStatus(order),
      canReceive: canCount(order) && mayReceive,
      canClose: canFinish(order) && mayReceive,
      lines: order.lines.map((line) => ({ ...line, outstanding: outstandingOf(line) })),
      receipts: order.receipts,
    },
    claims: order.claims.map((claim) => ({
      ...claim,
      canEscalate: claim.status === 'SUPPLIER_DISPUTED' && mayReceive,
      canWithdraw: isOpenClaim(claim) && mayReceive,
    })),
  };
}
