import { NetworkUnavailableError, OfflineAuthoritativeActionError, SessionChangedError, serverNow } from '@marevo/ui';
import { readNow, readResult } from '@marevo/ui/client';
import { isLeftBehind } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import type { CheckoutResult } from '../../api/calls/checkout';
import { captureSessionGuard } from '../../api/clientSession';
import { isPartsOrBuild } from '../../cart/cartKind';
import { cartQuery } from '../../cart/cartQuery';
import { forgetFoodCheckout, rememberFoodCheckout } from '../../cart/food/foodCheckoutVault';
import { hasOptionalPrescription } from '../../cart/line/healthLines';
import { refreshAfterOrder } from '../../orders/refreshAfterOrder';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { keepLastDeliveryChoice } from '../../places/lastDeliveryChoice';
import { deliveryPinKeeper } from '../../session/savedDeliveryPins';
import { READ_AHEAD_MS } from '../../shared/readAhead';
import { joined } from '../../texts/joined';
import { orderLine } from '../model/orderLine';
import { isReceiverGiven } from '../more/receiverForm';
import type { Checkout } from '../useCheckout';
import type { OrderContext } from './OrderContext';
import { isOrderConflict, isOrderRefused, orderFailure } from './orderFailure';
import { restoreFoodInFlight } from './recoverFoodOrder';
import { sendOrder } from './sendOrder';

const UNCLEAR = {
  food: 'We could not confirm whether your food order was created. Check My Orders before trying again.',
  other: 'We could not confirm your order. Check My Orders before trying again.',
};

/** Sends the order and notes what became of it. */
export async function placeOrder(checkout: Checkout, context: OrderContext): Promise<void> {
  const { work, queries } = context;
  const { kind, choices, places, cart } = checkout;
  const isFood = kind === 'food';
  const attempt = orderAttempt(checkout, context);
  // Read before the order goes out: once it is made, what was typed for it is forgotten.
  const typed = checkout.choosing.getView();
  const { text, address, door } = orderLine(checkout, typed);

  work.set({ notice: undefined });
  const failure: unknown = await sendOrder(checkout, { queries, ...attempt.events }).then(
    () => new Error('The answer names no order.'),
    (error) => error,
  );
  const result = attempt.result();
  if (result) {
    const placed = {
      orderId: result.order.order_id,
      isFood,
      isOnlyCodes: checkout.isOnlyCodes,
      mayHavePrescription: hasOptionalPrescription(cart?.items ?? []),
      whereTo: joined([text, address], '\n'),
      door: door && joined([door, address], '\n'),
    };
    // The order stands even if somebody else is served by now. Then no cart is read: it would be theirs.
    const isServed = attempt.isSameSession();
    work.orderedCartId = cart?.cart?.cart_id;
    checkout.choosing.noteOrdered();
    refreshAfterOrder(queries, isServed ? work.orderedCartId : undefined);
    if (result.recovered) return context.openOrder(placed);
    // The page that follows joins this read or finds its answer. It waits until the server shows the order.
    const payment = { ...orderPaymentQuery(placed.orderId), gcTime: READ_AHEAD_MS };
    if (isServed) readResult(queries, payment).catch(() => undefined);
    work.showPayment(placed);
    // None of these is a habit of the customer: how food comes depends on the meal, codes need no way at all, and what
    // somebody else receives may go to another town.
    if (!isFood && !checkout.isOnlyCodes && !isReceiverGiven(typed.receiver)) {
      void keepLastDeliveryChoice(context.customerId, {
        mode: choices.mode,
        pudoStationId: places.stationId,
        pudoStation: places.pickupPoints.find(({ station_id }) => station_id === places.stationId),
      });
    }
  } else if (attempt.isUnclear(failure)) {
    work.cutOffSince = failure instanceof NetworkUnavailableError ? attempt.sentAt() : undefined;
    work.set({ notice: { about: 'lost', text: isFood ? UNCLEAR.food : UNCLEAR.other } });
    refreshAfterOrder(queries);
  } else if (!isLeftBehind(failure)) {
    await attempt.forget();
    tellRefusal(failure, context);
  }
}

/** Tells why no order was made, and reads again what on screen is no longer true. */
function tellRefusal(failure: unknown, { work, queries }: OrderContext): void {
  const { notice, stale } = orderFailure(failure);
  work.set({ notice });
  const tellOfGoneCart = (isGone: boolean) => {
    if (isGone && work.getView().notice === notice) work.set({ notice: orderFailure(failure, isGone).notice });
  };
  // The notice doesn't wait for this read of the cart, whose answer may be lost, or come after the next tap.
  if (isOrderConflict(failure)) void isCartEmpty(queries).then(tellOfGoneCart);
  for (const queryKey of stale) void queries.invalidateQueries({ queryKey });
}

/** Whether the cart is empty now: another phone may have ordered it a moment earlier. */
const isCartEmpty = (queries: QueryClient): Promise<boolean> =>
  readNow(queries, cartQuery).then(
    ({ items }) => !items?.length,
    () => false,
  );

/** What the phone keeps of one order on its way, so that none is sent twice and no delivery PIN is lost. */
function orderAttempt({ cart, kind }: Checkout, { work, customerId }: OrderContext) {
  const cartId = cart?.cart?.cart_id ?? '';
  const isFood = kind === 'food';
  const isSameSession = captureSessionGuard();
  const keepPin = deliveryPinKeeper();
  const requireSession = () => {
    if (!isSameSession()) throw new SessionChangedError('Account changed. Open checkout again.');
  };
  let sentAt: number | undefined;
  let result: CheckoutResult | undefined;

  const forget = async () => {
    if (!sentAt) return;
    work.set({ unclear: undefined });
    if (!isFood) return;
    try {
      await forgetFoodCheckout(customerId, cartId);
      work.set({ foodCartInFlight: undefined });
    } catch {
      // The food stays noted as in flight, and the next look finds out what became of it.
    }
  };

  return {
    forget,
    isSameSession,
    sentAt: () => sentAt,
    result: () => result,
    isUnclear: (error: unknown) => {
      if (!sentAt || isOrderRefused(error)) return false;
      return isFood || isPartsOrBuild(kind) || !(error instanceof OfflineAuthoritativeActionError);
    },
    events: {
      requireSession,
      onSend: async () => {
        if (isFood) {
          await rememberFoodCheckout(customerId, cartId).catch(async (error) => {
            await restoreFoodInFlight(work, customerId);
            throw error;
          });
        }
        // Reads what the phone has kept since before the app was ended: this order would overwrite it.
        await work.restore();
        requireSession();
        sentAt = serverNow();
        if (isFood) work.set({ foodCartInFlight: cartId });
        else work.set({ unclear: { cartId, canBeFound: isPartsOrBuild(kind) } });
      },
      onArrived: (answer: CheckoutResult) => {
        if (!answer.order?.order_id) return;
        result = answer;
        if (answer.deliveryPin) void keepPin(answer.order.order_id, answer.deliveryPin);
        if (work.getView().lostCartId === cartId) work.set({ lostCartId: undefined });
        void forget();
      },
    },
  };
}
