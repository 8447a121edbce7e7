/*
 * Opens the chat between a customer and a shop and sets its rules anew each time, on a new thread
 * as well as a known one.
 */
import type { ChatThread } from '../../records/chatThread';
import { ordersIn } from '../../records/order';
import type { Shop } from '../../records/shop';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { chatBetween } from './startChat';

export const customerParty = ({ customerId, name }: Shopper) => ({ id: customerId, name, kind: 'CUSTOMER' }) as const;

const LOCKED = 'Photos can be sent after your first order from this shop.';

/** The one chat of a customer with a shop. */
export function shopChat(world: World, customer: Shopper, { id, name }: Shop): ChatThread {
  const thread = chatBetween(world, [customerParty(customer), { id, name, kind: 'MERCHANT' }], 'MERCHANT');
  // One item from this shop in any order of the customer is enough, whether or not the order is
  // paid.
  const hasOrdered = ordersIn(world).some(
    ({ customerId, items }) => customerId === customer.customerId && items.some(({ shop }) => shop.id === id),
  );
  thread.guarded = true;
  // Worked out at each opening, so the lock goes at the first opening after an order.
  thread.photosLocked = hasOrdered ? null : LOCKED;
  return thread;
}
