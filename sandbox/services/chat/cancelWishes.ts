import { type ChatThread, chatThreadsIn } from '../../records/chatThread';
import { type Order, ordersIn } from '../../records/order';
import type { World } from '../../server/World';
import { wantsToCancel } from './wantsToCancel';

/** The open support cases in which a customer wants to cancel the order that the case is about. */
export const cancelWishes = (world: World): { thread: ChatThread; order: Order }[] =>
  chatThreadsIn(world).flatMap((thread) => {
    const { kind, supportStatus, messages } = thread;
    const order = kind === 'SUPPORT_CASE' && ordersIn(world).find(({ id }) => id === thread.order?.id);
    if (!order || supportStatus === 'RESOLVED') return [];
    const written = messages.filter(({ from }) => from === order.customerId).map(({ body }) => body);
    // In a reopened case only the last message counts: the support answered the earlier ones before it closed the case.
    const open = supportStatus === 'REOPENED' ? written.slice(-1) : written;
    return wantsToCancel(open.join('\n'), order.items) ? [{ thread, order }] : [];
  });
