import {
  AnswerAlert,
  EmptyState,
  failureOf,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Screen,
  TOKENS,
  useIsWide,
} from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { CartAvailabilityNotice } from '../cart/CartAvailabilityNotice';
import { useCartWait } from '../cart/changes/useCartChanges';
import type { PlacedOrder } from '../cart/placed/OrderWork';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { Closable } from './Closable';
import { DoorStep } from './delivery/DoorStep';
import { MoreOptions } from './more/MoreOptions';
import { FoodOrderCheck } from './placing/FoodOrderCheck';
import { OrderNoticeBanner } from './placing/OrderNoticeBanner';
import { UnclearOrder } from './placing/UnclearOrder';
import { usePlaceOrder } from './placing/usePlaceOrder';
import { PickupStep } from './receiving/PickupStep';
import { ReceivingStep } from './receiving/ReceivingStep';
import { CheckoutSummary } from './summary/CheckoutSummary';
import { useCheckout } from './useCheckout';

interface CheckoutFormProps {
  navigation: Pick<ConsumerNavigation, 'navigate'>;
  openOrder: (order: PlacedOrder) => void;
}

/** Asks how the customer gets the goods, tells what they cost, and leads on to the payment. */
export function CheckoutForm({ navigation, openOrder }: CheckoutFormProps) {
  const isWide = useIsWide();
  const checkout = useCheckout();
  const order = usePlaceOrder(checkout, openOrder);
  const isCartChanging = useCartWait() !== undefined;
  const { kind, choices, cart, cartRead, isNothingBrought, missed } = checkout;
  const { isRunning, isUnclear } = order.progress;
  const frame = {
    title: kind === 'food' ? 'Your food order' : 'Checkout',
    back: { label: 'Cart', onPress: () => navigation.navigate('Cart') },
  };
  const openOrders = () => navigation.navigate('Orders');
  if (order.foodCartInFlight && !isRunning) {
    return <FoodOrderCheck order={order} openOrders={openOrders} />;
  }
  if (!cart) {
    return (
      <Screen {...frame}>
        {cartRead.isError ? <LoadError {...failureOf(cartRead)} /> : <LoadingSkeleton shape="detail" />}
      </Screen>
    );
  }
  // The goods have gone with an order that nobody has confirmed: the user can only look for that order.
  if (isUnclear && !cart.items?.length) {
    return (
      <Screen {...frame}>
        {order.notice && <AnswerAlert tone="alert">{order.notice.text}</AnswerAlert>}
        <UnclearOrder order={order} cart={cart} online={checkout.online} openOrders={openOrders} />
      </Screen>
    );
  }
  if (!cart.items?.length && cartRead.isSuccess && !isRunning && !isCartChanging && !order.notice) {
    return (
      <Screen {...frame}>
        <EmptyState icon="cart" title="Your cart is empty." />
      </Screen>
    );
  }
  const availability = <CartAvailabilityNotice cartKey={checkout.cartKey} />;
  // The refusal only says "Review your cart", so what can't be bought any more stands right below it.
  const isRefused = order.notice !== undefined && order.notice.about !== 'lost' && !order.notice.mayRepeat;
  return (
    <Screen {...frame}>
      {!order.notice?.mayRepeat && <OrderNoticeBanner order={order} openOrders={openOrders} />}
      {isRefused && availability}
      <View style={isWide ? styles.columns : styles.column}>
        {/* While the order is sent, nothing can be chosen: it goes out as the user saw it. */}
        <Closable isClosed={isRunning} style={[styles.column, isWide && styles.choices]}>
          {!isNothingBrought && (
            <IntoView on={missed.way}>
              <ReceivingStep checkout={checkout} />
            </IntoView>
          )}
          {choices.mode === 'PUDO' && (
            <IntoView on={missed.place}>
              <PickupStep checkout={checkout} />
            </IntoView>
          )}
          {choices.mode === 'DOOR' && <DoorStep checkout={checkout} />}
          {!isRefused && availability}
          <MoreOptions checkout={checkout} />
        </Closable>
        <View style={isWide && styles.summary}>
          <CheckoutSummary checkout={checkout} order={order} openOrders={openOrders} />
        </View>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The frame may be narrower than the window: the summary then moves below.
  columns: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: TOKENS.space[6] },
  column: { gap: TOKENS.space[5] },
  choices: { flexGrow: 1, flexShrink: 1, flexBasis: 400 },
  summary: { width: 380, maxWidth: '100%' },
});
