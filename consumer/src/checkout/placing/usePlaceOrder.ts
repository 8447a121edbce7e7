import { useOnReturn } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { filledCart } from '../../cart/cartQuery';
import { useCartWait } from '../../cart/changes/useCartChanges';
import type { PlacedOrder } from '../../cart/placed/OrderWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { cartChoices } from '../CartChoices';
import { isDelivery, missesSlot } from '../model/checkoutChoices';
import type { OrderProgress } from '../model/checkoutFacts';
import { blockerLine, canOrder } from '../model/readiness';
import { receiverProblem } from '../more/receiverForm';
import type { Checkout } from '../useCheckout';
import type { OrderContext } from './OrderContext';
import { CART_GONE } from './orderFailure';
import { placeOrder } from './placeOrder';
import { findFoodOrder, leaveFoodOrder, restoreFoodInFlight } from './recoverFoodOrder';
import { findOrder, settleUnclearCart } from './recoverOrder';

/** What the order waits for while its user has nothing to do. */
const PASSES_BY_ITSELF = {
  order: undefined,
  check: { text: 'Checking your last order…' },
  price: { text: 'Working out the new total…' },
};

export type PlaceOrder = ReturnType<typeof usePlaceOrder>;

/** The order itself: whether it can go out, and what became of it. `openOrder` leads to one that was found. */
export function usePlaceOrder(checkout: Checkout, openOrder: (order: PlacedOrder) => void) {
  const queries = useQueryClient();
  const { customerId, work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { running, knowsFoodInFlight, foodCartInFlight, unclear } = view;
  // What was chosen for the cart that was sent: once its order is found, the checkout may be about the next cart.
  const sent = cartChoices(foodCartInFlight ?? unclear?.cartId);
  const openFound = (order: PlacedOrder) => {
    sent.noteOrdered();
    openOrder(order);
  };
  const context: OrderContext = { work, customerId, queries, openOrder: openFound };
  const check = (action: () => Promise<void>) => () => void work.run('check', action);

  useEffect(() => void restoreFoodInFlight(work, customerId), [work, customerId]);

  // After a lost answer, the checkout looks by itself whether the cart can still be ordered.
  const isInFront = useIsFocused();
  const onlyCartTells = running !== 'order' && unclear?.canBeFound === false;
  const mayLook = onlyCartTells && isInFront && checkout.online;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each order and return, not each time the screen is drawn
  useEffect(() => {
    if (mayLook) void work.run('check', () => settleUnclearCart(context));
  }, [mayLook, work]);

  const progress: OrderProgress = {
    isRunning: running === 'order',
    knowsFoodInFlight,
    foodCartInFlight,
    isUnclear: unclear !== undefined && running !== 'order',
  };
  const cartId = checkout.cart && filledCart(checkout.cart);
  const isChanging = useCartWait() !== undefined;
  const [lastId, noteId] = useState(cartId);
  // If the cart is emptied on its own page, in front of this one, this phone has emptied it, even if that arrives late.
  const seenId = isInFront && !isChanging ? (cartId ?? lastId) : undefined;
  if (seenId !== lastId) noteId(seenId);
  // Whether this phone has ordered the cart itself, even if the answer was lost and the user has looked since.
  const isHere = running !== undefined || unclear !== undefined || lastId === work.orderedCartId;
  const isGone = checkout.cart !== undefined && lastId !== undefined && !cartId && !isHere;
  const missing = () => {
    if (missesSlot(checkout.choices)) return 'time';
    // Without a delivery, the fields for the receiver are gone but their texts stay, so nobody could correct them.
    const { receiver } = checkout.choosing.getView();
    return isDelivery(checkout.choices) && receiverProblem(receiver) ? 'receiver' : undefined;
  };
  const place = () => {
    const what = missing();
    if (!what) return void work.run('order', () => placeOrder(checkout, context));
    // Otherwise the answer to the tap before would come into view in its place.
    work.set({ notice: undefined });
    checkout.noteMissed(what);
  };
  // Once a lost order is cleared up, all is read again: what is on screen is as old as that order.
  useOnReturn(!progress.isUnclear, checkout.readAgain);
  return {
    ...view,
    notice: view.notice ?? (isGone ? CART_GONE : undefined),
    progress,
    isChecking: running === 'check',
    /** What is missing for the order. */
    blocker: (running && PASSES_BY_ITSELF[running]) ?? blockerLine(checkout, progress),
    /** Sends the order, or leads to what it lacks. Absent as long as it can't go out. */
    place: running === undefined && canOrder(checkout, progress) ? place : undefined,
    restoreFoodInFlight: () => void restoreFoodInFlight(work, customerId),
    findFood: check(() => findFoodOrder(context)),
    leaveFood: check(() => leaveFoodOrder(context)),
    find: check(() => findOrder(context)),
  };
}
