import { perRun } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { OrderSummary } from '../../api/calls/orders';
import { cartQuery, filledCart } from '../../cart/cartQuery';
import type { OrderWork } from '../../cart/OrderWork';
import { usedPurchaseWork } from '../../cart/UsedPurchaseWork';
import { useOrderWork } from '../../cart/useOrderWork';
import { CLOSED_ORDER_STATES } from '../../records/orders/orderRecord';
import { ordersQuery } from '../ordersQuery';
import { listedOrders } from './listedOrders';

interface LastCart {
  cartId?: string;
  /** The orders that were there before it. The list may show the next one before its cart is gone. */
  earlier?: readonly OrderSummary[];
}

/** By customer, also while their shop is closed: another agent may order then. */
const lastCarts = perRun((): { last: LastCart } => ({ last: {} }));

/**
 * A cart that is gone may have become an order on another phone: the list of orders counts as old then, and the cart leads
 * to what is new in it.
 */
export function useOrdersOfGoneCart(): void {
  const queries = useQueryClient();
  const { customerId, work } = useOrderWork();
  const { data: cartId, isSuccess: isRead } = useQuery({ ...cartQuery, enabled: false, select: filledCart });
  const { data: listed, dataUpdatedAt: listedAt } = useQuery({ ...ordersQuery, enabled: false });
  const carts = lastCarts(customerId);
  const isOpened = useRef(false);
  /** From before the cart that has gone, until the list was read again. */
  const earlier = useRef<LastCart['earlier']>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies(listedAt): the same list, read again, tells that nothing is new
  useEffect(() => {
    if (!isRead) return;
    const { queryKey } = ordersQuery;
    // One that is still there has not become what was ordered since the last visit.
    if (!isOpened.current && carts.last.cartId === cartId) carts.last = { cartId };
    isOpened.current = true;
    if (carts.last.cartId !== cartId) {
      if (carts.last.cartId) {
        // By the time the list is here, an order of this phone may no longer be in doubt, and pass for another one's.
        const isOwn = mayBeOwn(work) || work.orderedCartId === carts.last.cartId;
        earlier.current = isOwn ? undefined : carts.last.earlier;
        void queries.invalidateQueries({ queryKey });
      }
      carts.last = { cartId };
      if (cartId) endDoubt(work);
    }
    const { current: before } = earlier;
    // What is followed earlier takes the place of what the phone has kept.
    if (before) void work.restore().then(() => followNew(work, before, listed));
    if (queries.getQueryState(queryKey)?.isInvalidated) return;
    earlier.current = undefined;
    carts.last.earlier ??= listed;
  }, [queries, work, carts, isRead, cartId, listed, listedAt]);
}

/** This phone has sent an order, or may have, whose id it does not know yet. */
function mayBeOwn(work: OrderWork): boolean {
  const { running, unclear, lostCartId, foodCartInFlight } = work.getView();
  return [running, unclear, lostCartId, foodCartInFlight, usedPurchaseWork().getView().held].some(Boolean);
}

function followNew(work: OrderWork, earlier: readonly OrderSummary[], listed: readonly OrderSummary[] = []): void {
  // Meanwhile, the next cart may have been ordered here.
  if (mayBeOwn(work)) return;
  const { orders } = work.getView();
  // What is followed last counts as the newest.
  for (const { order_id: orderId, shown, created_at } of listedOrders(listed, []).reverse()) {
    const isKnown = orders.some((one) => one.orderId === orderId && one.isFollowed);
    // A list that is cut to the newest may name an old one again.
    const isOld = earlier.some(
      (one) => one.order_id === orderId || Date.parse(one.created_at) > Date.parse(created_at),
    );
    if (isKnown || isOld || CLOSED_ORDER_STATES.has(shown)) continue;
    work.follow({ orderId, isFromElsewhere: true });
    endDoubt(work);
  }
}

/** That the cart is empty, and may have been ordered, is over once that order is found, or the next goods are there. */
function endDoubt(work: OrderWork): void {
  if (!mayBeOwn(work) && work.getView().notice?.about === 'lost') work.set({ notice: undefined });
}
