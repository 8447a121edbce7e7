/*
 * Turns the state of an order into the title, instruction and step that the buyer reads.
 * `buyerTracking` tries its cases from top to bottom and the first that fits wins, so their order
 * matters. A paid order that no earlier case took goes on to `trackingOfPaid`. Both build their
 * results with `at` and `issue`, so a result marked as an issue has step -1 and asks for no PIN.
 */
import type { PurchaseOrderLifecycle, ReceiptStatus } from '../../records/PurchaseOrder';
import { buyerOrderAction, isCounted } from './buyerOrderStates';

/** Where a sent order stands, in the buyer's words. */
export interface BuyerTracking {
  title: string;
  instruction: string;
  /** Which of the five steps from "Order sent" to the handover the order has reached; -1 for none. */
  step: number;
  /** The buyer's delivery PIN is due. */
  pin: boolean;
  /** The order needs help. */
  issue: boolean;
}

interface TrackedOrder {
  lifecycle: PurchaseOrderLifecycle;
  paid: boolean;
  /** A payment was started and is not confirmed yet. */
  paymentPending?: boolean;
  needsAttention?: boolean;
  toPickupPoint?: boolean;
  receiptStatus?: ReceiptStatus | null;
  /** The user is an agent, who can only order earlier goods again. */
  isAssisted?: boolean;
  /** Only a user who may order gets the delivery PIN. */
  mayOrder?: boolean;
  mayPay?: boolean;
  mayCount?: boolean;
}

const RECORDS = 'See your goods, money and stock records below.';

const ENDED: readonly string[] = ['REJECTED', 'CANCELLED', 'EXPIRED', 'PAYMENT_EXPIRED', 'ORDER_CANCELLED'];

/** No goods will come. */
export const hasEndedEarly = (lifecycle: PurchaseOrderLifecycle): boolean => ENDED.includes(lifecycle);

const at = (step: number, title: string, instruction: string, pin = false): BuyerTracking => ({
  title,
  instruction,
  step,
  pin,
  issue: false,
});

const issue = (title: string, instruction: string): BuyerTracking => ({ ...at(-1, title, instruction), issue: true });

export function buyerTracking(order: TrackedOrder): BuyerTracking {
  const { lifecycle, paid, paymentPending = false, needsAttention = false, isAssisted = false, mayPay = true } = order;
  if (lifecycle === 'DISPUTED') {
    return issue('Order problem', 'Get help from Marevo. Follow the instructions for this order.');
  }
  // Stands before the check for attention: an order that has ended reads as ended even if its
  // delivery was flagged.
  if (hasEndedEarly(lifecycle)) {
    const others = isAssisted
      ? 'A member of the business can find other goods to buy.'
      : 'You can find other goods to buy.';
    const next = paid ? 'Check any refund below. Ask Marevo if you need help.' : others;
    return at(-1, buyerOrderAction(lifecycle), next);
  }
  // Overrides all the states below, so that even a draft or a paid order shows the call for help
  // instead of its step.
  if (needsAttention) {
    return issue('Delivery needs attention', 'Get help from Marevo to check where your goods are.');
  }
  if (lifecycle === 'DRAFT') return at(-1, 'Finish your order', 'Check your goods and delivery.');
  if (lifecycle === 'AWAITING_REVIEW') {
    return at(0, 'Waiting for shop', 'We will show when the shop accepts your order.');
  }
  if (lifecycle === 'AWAITING_PAYMENT') {
    // Comes before `mayPay`, so that nobody is asked to pay, or to find someone who pays, while a
    // payment is still unconfirmed.
    if (paymentPending) return at(1, 'Checking your money', 'Check the existing payment. Do not pay again.');
    return mayPay
      ? at(1, 'Pay for goods', 'The shop accepted. Pay to get your goods.')
      : at(1, 'Waiting for payment', 'The shop accepted. Someone allowed to pay for your business must pay now.');
  }
  // A later state doesn't prove the payment: 'PAID' with `paid` false gives the issue with step
  // -1, not step 2.
  return paid
    ? trackingOfPaid(order)
    : issue('Check order status', 'Payment has not been confirmed. Check with Marevo.');
}

function trackingOfPaid(order: TrackedOrder): BuyerTracking {
  const { lifecycle, toPickupPoint, receiptStatus, mayOrder = true, mayCount = true } = order;
  const toCount = mayCount
    ? 'Count and check the goods before adding them to your stock.'
    : 'A member of the business must count and record these goods.';
  // Changes the words only. `pin` stays true in the result for a user who may not order.
  const withPin = (instruction: string) =>
    mayOrder ? instruction : 'Someone allowed to order for your business must show the PIN.';
  switch (lifecycle) {
    case 'PAID':
    case 'PROCESSING':
      return at(2, 'Shop preparing goods', 'Your money was received. Wait for the goods to be ready.');
    case 'READY_FOR_DISPATCH':
      return at(2, 'Goods ready', 'Wait for the goods to be sent.');
    case 'AT_PUDO':
      return at(
        3,
        'Collect your goods',
        withPin('Go to the pickup point shown below. Check goods before giving your PIN.'),
        true,
      );
    case 'DISPATCHED':
      // On the way to a pickup point no PIN is due yet; it becomes due at 'AT_PUDO'. For a
      // delivery to the door it is due now.
      return toPickupPoint
        ? at(3, 'Goods on the way', 'Wait until Marevo says your goods are at the pickup point.')
        : at(3, 'Goods on the way', withPin('Check the goods when they arrive, then give your PIN.'), true);
    case 'DELIVERED':
      // Without a receipt status, delivered goods still ask for a count, whereas a completed order
      // without one does not.
      return at(4, 'Handover confirmed', isCounted(receiptStatus) ? RECORDS : toCount);
    case 'COMPLETED':
      return at(4, 'Order complete', !receiptStatus || isCounted(receiptStatus) ? RECORDS : toCount);
    // Takes a state that this code doesn't know, such as 'LOADED' in the tests.
    default:
      return issue('Check order status', 'Check with Marevo for the current order.');
  }
}
