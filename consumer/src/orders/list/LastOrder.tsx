import { InlineAlert, IntoView, Stack, TapShield } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import { cartQuery } from '../../cart/cartQuery';
import { isKept, mayBeOrdered, type PlacedOrder } from '../../cart/placed/OrderWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { orderNumberText } from '../../texts/orderTexts';
import { UnpaidOrder } from './UnpaidOrder';
import { useUnpaidOrders } from './useUnpaidOrders';

const ELSEWHERE = 'It was ordered on another phone.';

/**
 * Stands above the cart, and leads to the last order as long as nobody has seen what became of it. Of several orders,
 * it shows only the newest: the user looks for that one, and for the goods.
 */
export function LastOrder({ openOrders }: { openOrders: () => void }) {
  const { unseen, linkTo, ...view } = useKeptOrders();
  const [newest] = unseen;
  const isPlacing = view.running === 'order';
  const isInDoubt = mayBeOrdered(view);
  // A user who leaves the payment comes back to the cart, which is empty now: this shows them the order.
  const isBack = useIsFocused();
  if (!isPlacing && !isInDoubt && !newest) return null;
  return (
    <IntoView on={Number(isBack)}>
      <Stack gap={5}>
        {isPlacing && (
          <InlineAlert tone="warning">
            Your order is being placed. Wait for it before you order the same again.
          </InlineAlert>
        )}
        {isInDoubt && (
          <InlineAlert tone="alert" action={{ label: 'Check My Orders', onPress: openOrders }}>
            Your last order may have gone through. Check My Orders before ordering the same again.
          </InlineAlert>
        )}
        {newest && <NewOrder key={newest.orderId} order={newest} link={linkTo(newest.orderId)} />}
        <TapShield key={`shield ${newest?.orderId}`} />
      </Stack>
    </IntoView>
  );
}

interface NewOrderProps {
  order: PlacedOrder;
  link: ReturnType<ReturnType<typeof useKeptOrders>['linkTo']>;
}

/** An order that nobody has opened yet. */
const NewOrder = ({ order: { orderId, isSettled, isFromElsewhere }, link }: NewOrderProps) =>
  isSettled ? (
    <InlineAlert tone="success" {...link}>
      {isFromElsewhere ? ELSEWHERE : 'Open it to see its PIN or status.'}
    </InlineAlert>
  ) : (
    <UnpaidOrder
      orderId={orderId}
      link={link}
      toPay={
        isFromElsewhere ? `${ELSEWHERE} It is not paid yet. Open it to pay.` : 'Open it to pay, or to see its PIN.'
      }
    />
  );

/**
 * The orders before the last one that nobody has opened, and those that were seen and wait for their payment. They come
 * and go by themselves, so they stand below the cart, where they push no line away. If the cart is empty, they stand
 * above the way to the shops (`isFirst`).
 */
export function EarlierOrders({ isFirst = false }) {
  const { data: isFilled = false } = useQuery({
    ...cartQuery,
    enabled: false,
    select: ({ items }) => Boolean(items?.length),
  });
  const { orders, unseen, linkTo } = useKeptOrders();
  if (isFilled === isFirst) return null;
  const earlier = unseen.slice(1);
  const unpaid = orders.filter(({ isSeen, isSettled }) => isSeen && !isSettled);
  return (
    <>
      {earlier.map((order) => (
        <NewOrder key={order.orderId} order={order} link={linkTo(order.orderId)} />
      ))}
      {unpaid.map(({ orderId }) => (
        <UnpaidOrder key={orderId} orderId={orderId} link={linkTo(orderId, true)} />
      ))}
      {isFirst && <TapShield key={[...earlier, ...unpaid].map(({ orderId }) => orderId).join(' ')} />}
    </>
  );
}

/**
 * On the page of a thing that a person sold: this customer's unpaid order of it. `MissedPurchase` leads to an order
 * that nobody has opened.
 */
export function UnpaidPurchase({ orderId }: { orderId: string }) {
  useUnpaidOrders();
  const { orders, linkTo } = useKeptOrders();
  const order = orders.find((one) => one.orderId === orderId);
  if (!order || order.isSettled || (order.isFromBasket && !order.isSeen)) return null;
  return <UnpaidOrder orderId={orderId} link={linkTo(orderId, true)} />;
}

function useKeptOrders() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  const now = useSyncExternalStore(work.subscribe, work.getView);
  // Behind another page nobody reads the news of these orders: the cart shows them when its user is back.
  const [view, show] = useState(now);
  if (useIsFocused() && view !== now) show(now);
  const orders = view.orders.filter(isKept);
  const openOrder = (orderId: string) => {
    work.makeRoom();
    navigation.navigate('OrderDetail', { orderId, payAt: Date.now() });
  };
  /** `isOld`: the order may be of last week, so its number is named. */
  const linkTo = (orderId: string, isOld = false) => ({
    title: isOld || orders.length > 1 ? `${orderNumberText(orderId)} was placed.` : 'Your order was placed.',
    action: { label: 'See my order', onPress: () => openOrder(orderId) },
  });
  /** The newest first. */
  const unseen = orders.filter(({ isSeen }) => !isSeen).reverse();
  return { ...view, orders, unseen, linkTo };
}
