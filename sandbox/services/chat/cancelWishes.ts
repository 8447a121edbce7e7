import { type ChatThread, chatThreadsIn } from '../../records/chatThread';
import { type Order, ordersIn } from '../../records/order';
import type { World } from '../../server/World';
import { isCancelled } from '../shopping/isFinished';
import { isFoodOrder } from '../shopping/meals';
import { wantsToCancel } from './wantsToCancel';

const openCases = (world: World): ChatThread[] =>
  chatThreadsIn(world).filter(({ kind, supportStatus }) => kind === 'SUPPORT_CASE' && supportStatus !== 'RESOLVED');

/** What a customer has written in these cases about an order, oldest first. */
function writtenIn(cases: ChatThread[], { id, customerId }: Order): string[] {
  const messages = cases.flatMap((one) => {
    if (one.order?.id !== id) return [];
    const written = one.messages.filter(({ from }) => from === customerId);
    // In a reopened case only the last message counts: the support answered the earlier ones before it closed the case.
    return one.supportStatus === 'REOPENED' ? written.slice(-1) : written;
  });
  return messages.sort((a, b) => (a.createdAt < b.createdAt ? -1 : 1)).map(({ body }) => body);
}

function isWish(world: World, order: Order, written: string[]): boolean {
  const text = written.map((body) => body.replaceAll('\n', '; ')).join('\n');
  return wantsToCancel(text, order.items, { isFood: isFoodOrder(world, order) });
}

/** The open support cases in which customers want to cancel an order, and no other case about it says otherwise. */
export const cancelWishes = (world: World): { thread: ChatThread; order: Order }[] =>
  openCases(world).flatMap((thread) => {
    const order = ordersIn(world).find(({ id }) => id === thread.order?.id);
    if (!order) return [];
    const isClear = [[thread], openCases(world)].every((cases) => isWish(world, order, writtenIn(cases, order)));
    return isClear ? [{ thread, order }] : [];
  });

/**
 * Whether the last message about the order of this support case speaks of cancelling, or follows a wish to, and yet
 * nothing is cancelled.
 */
export function isUnclearWish(world: World, thread: ChatThread): boolean {
  const order = thread.kind === 'SUPPORT_CASE' && ordersIn(world).find(({ id }) => id === thread.order?.id);
  if (!order || isCancelled(order)) return false;
  const written = writtenIn(openCases(world), order);
  if (isWish(world, order, written)) return false;
  return /canc(?:el|le)/i.test(written.at(-1) ?? '') || isWish(world, order, written.slice(0, -1));
}
