import { AnswerAlert, Button, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { serverMessage } from '../../api/serverMessage';
import { MissingGoodsNotice } from '../../cart/changes/MissingGoodsNotice';
import { useCartWait } from '../../cart/changes/useCartChanges';
import { PayBitByBitPreview } from '../../payments/instalments/PayBitByBitPreview';
import { MAKES_ORDER } from '../../texts/paymentTexts';
import { Closable } from '../Closable';
import { isDelivery } from '../model/checkoutChoices';
import type { Blocker } from '../model/readiness';
import { OrderCare } from '../placing/OrderCare';
import { UnclearOrder } from '../placing/UnclearOrder';
import type { PlaceOrder } from '../placing/usePlaceOrder';
import type { Checkout } from '../useCheckout';
import { BuyerProtectionNote } from './BuyerProtectionNote';
import { NearerMerchants } from './NearerMerchants';
import { OrderLine } from './OrderLine';
import { SummaryCard } from './SummaryCard';
import { useNearerMerchant } from './useNearerMerchant';

interface CheckoutSummaryProps {
  checkout: Checkout;
  order: PlaceOrder;
  openOrders: () => void;
}

/** What the order is and costs, and the way on to its payment. */
export function CheckoutSummary({ checkout, order, openOrders }: CheckoutSummaryProps) {
  const { online, cart: held, cartKey, cartRead, choices, quote, lastQuote, quoteRead } = checkout;
  const { isRunning } = order.progress;
  const nearer = useNearerMerchant();
  // Half-way through a change, the cart holds an item twice, or not yet.
  const wait = useCartWait();
  const canPlace = order.place !== undefined && !wait;
  const blocker: Partial<Blocker> = !isRunning && wait ? { text: wait } : (order.blocker ?? {});
  const { text: note = canPlace && MAKES_ORDER, part } = blocker;
  return (
    <Stack gap={4}>
      {(isRunning || cartKey !== '') && <SummaryCard checkout={checkout} progress={order.progress} />}
      {isDelivery(choices) && quoteRead.isError && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: checkout.readFailedPrices }}>
          {serverMessage(quoteRead.error, 'Could not price this delivery.')}
        </InlineAlert>
      )}
      {isDelivery(choices) &&
        lastQuote?.notices.map((notice) => (
          <Closable key={notice} isClosed={!quote}>
            <ThemedText variant="bodySmall" tone="muted">
              {notice}
            </ThemedText>
          </Closable>
        ))}
      <MissingGoodsNotice />
      <NearerMerchants checkout={checkout} change={nearer} disabled={isRunning || wait !== undefined} />
      {!checkout.isOnlyCodes && <BuyerProtectionNote />}
      <UnclearOrder order={order} cart={held} online={online} openOrders={openOrders} />
      <OrderCare checkout={checkout} order={order} />
      <Stack gap={2}>
        <OrderLine checkout={checkout} progress={order.progress} />
        <Button size="lg" block loading={isRunning} disabled={!canPlace} onPress={order.place}>
          {isRunning ? 'Placing order…' : 'Continue to payment'}
        </Button>
        {order.notice?.mayRepeat && <AnswerAlert tone="alert">{order.notice.text}</AnswerAlert>}
        {part && (
          <Button size="sm" variant="secondary" style={styles.blocker} onPress={() => checkout.noteMissed(part)}>
            {note}
          </Button>
        )}
        {note && !part && (
          <ThemedText variant="bodySmall" tone="muted" style={styles.note}>
            {note}
          </ThemedText>
        )}
      </Stack>
      {/* Comes late: above the button, it would push that out of sight. */}
      {held?.cart && cartKey !== '' && (
        <PayBitByBitPreview
          path="goods-cart"
          source={held.cart.cart_id}
          revision={JSON.stringify([held.cart.version, cartKey])}
          ready={online && canPlace && cartRead.isSuccess && !cartRead.isFetching}
        />
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ blocker: { alignSelf: 'center' }, note: { textAlign: 'center' } });
