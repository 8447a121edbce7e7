import { type ChatParty, chatThreadsIn } from '../records/chatThread';
import { type WholesaleOrder, wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { businessParty, memberParty, shopParty } from '../services/chat/businessParty';
import { chatRoutes } from '../services/chat/chatRoutes';
import { startChat } from '../services/chat/startChat';
import { money } from '../services/wholesale/offers';
import { goodsTotal } from '../services/wholesale/orders';

const routes = chatRoutes(memberParty);

/** What a chat about a wholesale order is about. */
function commerceContext(world: World, order: WholesaleOrder, reader: string) {
  return {
    type: 'PURCHASE_ORDER',
    id: order.id,
    name: order.number,
    photo_url: null,
    price: money(goodsTotal(world, order)),
    status: order.lifecycle,
    side: order.shopId === reader ? 'SELLER' : 'BUYER',
  };
}

/** Conversations of a business: with its customers, shops, buyers and Marevo. */
export const family: Family = {
  base: '/merchants',
  signedIn: {
    ...routes,
    'GET /chat/inbox': (call, who) => {
      const all = routes['GET /chat/inbox']?.(call, who) as { unread_count: number; thread_kind: string }[];
      // A shop's chats with customers have paths of their own: by `source`, clients know which to call.
      const entries = all.map((one) => (one.thread_kind === 'MERCHANT' ? { ...one, source: 'MERCHANT_PAIR' } : one));
      if (call.query.paged !== '1') return entries;
      const shown = call.query.unread === '1' ? entries.filter(({ unread_count }) => unread_count > 0) : entries;
      const start = Number(call.query.after ?? 0);
      const end = start + (Number(call.query.limit) || 40);
      return { entries: shown.slice(start, end), next_cursor: end < shown.length ? String(end) : null };
    },
    'GET /chat/unread': (call, who) => {
      const entries = routes['GET /chat/inbox']?.({ ...call, query: {} }, who) as { unread_count: number }[];
      return { unread: entries.reduce((sum, { unread_count }) => sum + unread_count, 0) };
    },
    'GET /chat/threads/:thread': (call, who) => {
      const view = routes['GET /chat/threads/:thread']?.(call, who) as object;
      const thread = chatThreadsIn(call.world).find(({ id }) => id === call.params.thread);
      const order = wholesaleOrdersIn(call.world).find(({ id }) => id === thread?.order?.id);
      const commerce_context = order ? commerceContext(call.world, order, memberParty(call, who).id) : null;
      return { ...view, commerce_context };
    },
    'POST /chat/wholesale-order': (call, who) => {
      const { world, body } = call;
      const self = memberParty(call, who);
      const order = wholesaleOrdersIn(world).find(({ id }) => id === text(body.purchaseOrderId));
      if (!order?.submittedAt) throw new Refusal(404, 'This order has no chat yet.');
      const sides: [ChatParty, ChatParty] = [businessParty(world, order.businessId), shopParty(order.shopId)];
      if (!sides.some(({ id }) => id === self.id)) throw new Refusal(404, 'This order does not exist.');
      const known = chatThreadsIn(world).find((one) => one.kind === 'WHOLESALE_ORDER' && one.order?.id === order.id);
      const about = { kind: 'WHOLESALE_ORDER', order: { id: order.id, number: order.number }, guarded: true };
      return { thread_id: (known ?? startChat(world, sides, about)).id };
    },
    'GET /reply-templates': () => ({
      templates: [
        { id: 'opening-hours', label: 'Opening hours', text: 'We are open from eight to seven, also on Sunday.' },
      ],
    }),
  },
};
