import type { Block } from '../../records/assistantConversation';
import type { Order } from '../../records/order';
import { refundsIn } from '../../records/refund';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { isCancelled, isFinished } from '../shopping/isFinished';
import { ordersToday } from '../shopping/ordersToday';
import { shopParts } from '../shopping/orderView';

export interface Answer {
  text: string;
  blocks?: Block[];
}

const REFUND = /refund|money back/i;
const PROBLEM = /wrong|broken|problem/i;

const isComing = (order: Order) => order.payment === 'PAID' && !isFinished(order) && !isCancelled(order);

/** The newest order, or the newest on its way where the question is of one that comes: "My PIN", at the door. */
export function orderMeant(world: World, { customerId }: Shopper, question: string): Order | undefined {
  const own = ordersToday(world).filter((order) => order.customerId === customerId);
  const isOfPast = REFUND.test(question) || PROBLEM.test(question);
  return (isOfPast ? undefined : own.find(isComing)) ?? own[0];
}

/** What the assistant says of one order. */
export function aboutOrder(world: World, order: Order, question: string): Answer {
  const { id: order_id, number, state: status } = order;
  if (/\bpin\b/i.test(question)) return { text: '', blocks: [{ type: 'delivery_pin', order_id }] };
  if (REFUND.test(question)) {
    const refund = refundsIn(world).find(({ orderId }) => orderId === order_id);
    if (!refund) return { text: `No refund was asked for ${number}.` };
    return { text: '', blocks: [{ type: 'refund_status', status: refund.status, amount: String(refund.amount) }] };
  }
  if (/cancel/i.test(question)) {
    const [part] = shopParts(order);
    const amount = String(part?.items.reduce((sum, { price, quantity }) => sum + price * quantity, 0) ?? 0);
    return { text: '', blocks: [{ type: 'cancel_proposal', order_line_id: part?.lineId, amount }] };
  }
  if (PROBLEM.test(question)) {
    const text = 'Report it on the page of the order, with a photo.';
    return { text: '', blocks: [{ type: 'notice', text, link: { route: 'ReportProblem', order_id } }] };
  }
  return { text: `This is order ${number}.`, blocks: [{ type: 'order_status', order_id, status }] };
}
