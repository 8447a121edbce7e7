import type { Block } from '../../records/assistantConversation';
import type { Order } from '../../records/order';
import { refundsIn } from '../../records/refund';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { isCalled } from '../shopping/farFrom';
import { goodsNamed, SAID_ANYWHERE } from '../shopping/goodsNamed';
import { isCarried, isOnlyDigital } from '../shopping/isCarried';
import { isCancelled, isFinished } from '../shopping/isFinished';
import { productsIn } from '../shopping/marketplace';
import { ordersToday } from '../shopping/ordersToday';
import { shopParts } from '../shopping/orderView';
import { paidFor } from '../shopping/paidFor';
import { isSame, SOLD_WORDS, wordsOf } from '../shopping/soldWords';

export interface Answer {
  text: string;
  blocks?: Block[];
}

/** "Cancel my order, I have no money" asks for no refund, nor does "Where is my order? I paid the money". */
export const REFUND = /refund|money back|\b(where|when)\b[^.?!]*(?<!mobile )\bmoney\b/i;
const PROBLEM = /wrong|broken|problem/i;
const CANCEL = /cancel|changed my mind about/i;
/** Then the customer chooses on the page of the order. */
const KEEP = [
  // "Don't cancel my rice"
  /\b(?:not|never|don.?t|no longer|mind about) (?:(?:want|you|to|ever) )*cancel/i,
  // "Cancel the eggs but not the rice"
  /\bcancel.*(?:\bexcept\b|(?:,|\band|\bbut) not (?:the|my)\b)/i,
  // "Was my order cancelled?"
  /\b(?:was|is|who|you) (?:(?:my|the) )?(?:\w+ )?cancelled\b/i,
];
/** What somebody names to cancel, as in "Cancel the sofa". */
const CANCELLED_THING = /\b(?:cancel|mind about) (?:the |my )?(?!(?:whole|first|for|with)\b)(\w+)/i;
const ALL = /\beverything\b|\b(?:all|both|whole)\b.*\borders?\b|\ball(?: of (?:it|them))?\W*$/i;

const wantsToCancel = (question: string) => CANCEL.test(question) && !KEEP.some((words) => words.test(question));

/** Whether somebody wants to cancel more than one thing. */
export const cancelsAll = (question: string): boolean => wantsToCancel(question) && ALL.test(question);

const isOpen = (order: Order) => !isFinished(order) && !isCancelled(order);

/** Whether a paid order is still on its way. Airtime never is: nobody brings it. */
const isComing = (order: Order) =>
  order.payment === 'PAID' && isOpen(order) && (order.items.length === 0 || order.items.some(isCarried));

/** "My phone" is in an order of an Android phone, and not in one of sugar. */
function holdsNamed(world: World, question: string) {
  // Dishes and used things are no goods of the shops, so their own names must be looked through.
  const said = wordsOf(question).filter((word) => word.length > 3 && !SAID_ANYWHERE.includes(word));
  const named = goodsNamed(world, question);
  return ({ items }: Pick<Order, 'items'>) =>
    items.some(({ productId, name }) => {
      const { categoryId = '' } = productsIn(world).find(({ id }) => id === productId) ?? {};
      const isInName = (word: string) => wordsOf(name).some((one) => isSame(one, word));
      return said.some(isInName) || named.some((word) => isCalled(categoryId, word) || isInName(word));
    });
}

const ordersOf = (world: World, { customerId }: Shopper): Order[] =>
  ordersToday(world).filter((order) => order.customerId === customerId);

export const openOrders = (world: World, customer: Shopper): Order[] => ordersOf(world, customer).filter(isOpen);

const refundOf = (world: World, order: Order) => refundsIn(world).find(({ orderId }) => orderId === order.id);

/**
 * The order that a question is about: for a refund, the newest order that has one; for something that comes ("My PIN",
 * at the door), the newest on its way, but first of all one with the thing that was named; for all else, the newest.
 * Who cancels may also mean an order that is not paid yet.
 */
export function orderMeant(world: World, customer: Shopper, question: string): Order | undefined {
  const own = ordersOf(world, customer);
  if (REFUND.test(question)) {
    return own.find((order) => refundOf(world, order)) ?? own.find(holdsNamed(world, question)) ?? own[0];
  }
  const coming = PROBLEM.test(question) ? [] : own.filter(CANCEL.test(question) ? isOpen : isComing);
  return coming.find(holdsNamed(world, question)) ?? coming[0] ?? own[0];
}

/** What the assistant says of one order. */
export function aboutOrder(world: World, order: Order, question: string): Answer {
  const { id: order_id, number, state: status } = order;
  if (/\bpin\b/i.test(question) && !isOnlyDigital(order)) {
    return { text: '', blocks: [{ type: 'delivery_pin', order_id }] };
  }
  const onItsPage = (text: string, route = 'Orders'): Answer => ({
    text: '',
    blocks: [{ type: 'notice', text, link: { route, order_id } }],
  });
  const reportProblem = onItsPage('Report it on the page of the order, with a photo.', 'ReportProblem');
  // The app confirms one shop's part at a time: the others would still come.
  if (cancelsAll(question)) return onItsPage(`Open order ${number} to cancel all of it.`);
  if (REFUND.test(question)) {
    const refund = refundOf(world, order);
    if (!refund) {
      const wayOn = isOpen(order)
        ? onItsPage('Cancel it on the page of the order, or report a problem there once you have it.')
        : reportProblem;
      return { ...wayOn, text: `No refund was asked for ${number}.` };
    }
    return { text: '', blocks: [{ type: 'refund_status', status: refund.status, amount: String(refund.amount) }] };
  }
  if (wantsToCancel(question)) {
    const parts = shopParts(order);
    const [thing = ''] = wordsOf(CANCELLED_THING.exec(question)?.[1] ?? '');
    // Who cancels a sofa that is in no order must not be offered to cancel the sugar.
    const part = parts.find(holdsNamed(world, question)) ?? (SOLD_WORDS.has(thing) ? undefined : parts[0]);
    if (part) {
      const amount = String(paidFor(order, part.items));
      return { text: '', blocks: [{ type: 'cancel_proposal', order_line_id: part.lineId, amount }] };
    }
  }
  if (PROBLEM.test(question)) return reportProblem;
  return { text: `This is order ${number}.`, blocks: [{ type: 'order_status', order_id, status }] };
}
