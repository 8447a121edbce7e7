import { perRun } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { OrderSummary } from '../../api/calls/orders';
import { cartQuery, filledCart } from '../../cart/cartQuery';
import type { OrderWork } from '../../cart/placed/OrderWork';
import { usedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { CLOSED_ORDER_STATES } from '../../records/orders/orderRecord';
import { ordersQuery } from '../ordersQuery';
import { listedOrders } from './listedOrders';

interface LastCart {
  cartId?: string;
  /**
   * The orders that were there before this cart became one. The list may show the new order before the cart is gone.
   */
  earlier?: readonly OrderSummary[];
}

/** By customer, and kept while their shop is closed: another agent may order then. */
const lastCarts = perRun((): { last: LastCart } => ({ last: {} }));

/**
 * If the cart is gone, it may have become an order on another phone. The list of orders counts as old then, and the
 * cart leads to the new orders in it.
 */
export function useOrdersOfGoneCart(): void {
  const queries = useQueryClient();
  const { customerId, work } = useOrderWork();
  const { data: cartId, isSuccess: isRead } = useQuery({ ...cartQuery, enabled: false, select: filledCart });
  const { data: listed, dataUpdatedAt: listedAt } = useQuery({ ...ordersQuery, enabled: false });
  const carts = lastCarts(customerId);
  const isOpened = useRef(false);
  /** The orders from before the cart that is gone, until the list was read again. */
  const earlier = useRef<LastCart['earlier']>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies(listedAt): the same list, read again, tells that nothing is new
  useEffect(() => {
    if (!isRead) return;
    const { queryKey } = ordersQuery;
    // A cart that is still there has not become one of the orders that were placed since the last visit.
    if (!isOpened.current && carts.last.cartId === cartId) carts.last = { cartId };
    isOpened.current = true;
    if (carts.last.cartId !== cartId) {
      if (carts.last.cartId) {
        // Asked now: by the time the list is here, an order of this phone may no longer be in doubt, and would pass for
        // one of another phone.
        const isOwn = mayBeOwn(work) || work.orderedCartId === carts.last.cartId;
        earlier.current = isOwn ? undefined : carts.last.earlier;
        void queries.invalidateQueries({ queryKey });
      }
      carts.last = { cartId };
      if (cartId) endDoubt(work);
    }
    const { current: before } = earlier;
    // Restored first: an order that is followed before that would take the place of those that the phone has kept.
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
  // The newest order comes last, because the one that is followed last counts as the newest.
  for (const { order_id: orderId, shown, created_at } of listedOrders(listed, []).reverse()) {
    const isKnown = orders.some((one) => one.orderId === orderId && one.isFollowed);
    // The server may list only the newest orders, so an old one can come back into the list.
    const isOld = earlier.some(
      (one) => one.order_id === orderId || Date.parse(one.created_at) > Date.parse(created_at),
    );
    if (isKnown || isOld || CLOSED_ORDER_STATES.has(shown)) continue;
    work.follow({ orderId, isFromElsewhere: true });
    endDoubt(work);
  }
}

/**
 * Ends the notice that the empty cart may have been ordered, once its order is found or the next goods are in the cart.
 */
function endDoubt(work: OrderWork): void {
  if (!mayBeOwn(work) && work.getView().notice?.about === 'lost') work.set({ notice: undefined });
}
