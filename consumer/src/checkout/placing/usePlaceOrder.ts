import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { useOrderWork } from '../../cart/useOrderWork';
import type { OrderProgress } from '../model/checkoutFacts';
import { blockerLine, canOrder } from '../model/readiness';
import type { Checkout } from '../useCheckout';
import type { OrderContext } from './OrderContext';
import { placeOrder } from './placeOrder';
import { findFoodOrder, leaveFoodOrder, readVault } from './recoverFoodOrder';
import { compareUnclearCart, findOrder } from './recoverOrder';
import { refreshCartAndOrders } from './refreshCartAndOrders';

export type PlaceOrder = ReturnType<typeof usePlaceOrder>;

/** The order itself: whether it can go out, and what became of it. `openOrder` leads to one that was found. */
export function usePlaceOrder(checkout: Checkout, openOrder: (orderId: string) => void) {
  const queries = useQueryClient();
  const { customerId, work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { running, vault, foodCartInFlight, unclear, placed } = view;
  const context: OrderContext = { work, customerId, queries, openOrder };
  const check = (action: () => Promise<void>) => () => void work.run('check', action);

  useEffect(() => void readVault(work, customerId), [work, customerId]);

  // After a lost answer the cart tells whether it can still be ordered. Nobody has to ask for that.
  const isGoodsUnclear = running !== 'order' && unclear?.isReviewed === false;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each order, not each time the screen is drawn
  useEffect(() => {
    if (isGoodsUnclear) void work.run('check', () => compareUnclearCart(context).catch(() => undefined));
  }, [isGoodsUnclear, work]);

  // The order may have been sent in an earlier session with this customer, whose reads are gone.
  const placedId = placed?.orderId;
  useEffect(() => {
    if (placedId) refreshCartAndOrders(queries);
  }, [placedId, queries]);

  const progress: OrderProgress = {
    isRunning: running === 'order',
    isVaultRead: vault === 'read',
    foodCartInFlight,
    isUnclear: unclear !== undefined && running !== 'order',
  };
  return {
    ...view,
    progress,
    isChecking: running === 'check',
    /** What is missing for the order. */
    blocker: blockerLine(checkout, progress),
    /** Sends the order. Absent as long as it can't go out. */
    place:
      running === undefined && canOrder(checkout, progress)
        ? () => void work.run('order', () => placeOrder(checkout, context))
        : undefined,
    readVault: () => void readVault(work, customerId),
    findFood: check(() => findFoodOrder(context)),
    leaveFood: check(() => leaveFoodOrder(context)),
    find: check(() => findOrder(context)),
  };
}
