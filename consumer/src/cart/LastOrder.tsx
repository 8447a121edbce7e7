import { InlineAlert, IntoView, Stack, TapShield } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ComponentType, useState, useSyncExternalStore } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { orderNumberText } from '../texts/orderTexts';
import { isUnclear, keptOrders } from './OrderWork';
import { useOrderWork } from './useOrderWork';

interface LastOrderProps extends Pick<UnpaidOrdersProps, 'UnpaidOrder'> {
  openOrders: () => void;
}

/** Stands above the cart, and leads to the orders before it as long as nobody has seen what became of them. */
export function LastOrder({ openOrders, UnpaidOrder }: LastOrderProps) {
  const { settledIds, orders, linkTo, ...view } = useKeptOrders();
  const unseen = orders.filter(({ isSeen }) => !isSeen);
  const mayBeOrdered = isUnclear(view);
  const isPlacing = view.running === 'order';
  // Whoever leaves the payment comes back to where the cart was left, which is empty now.
  const isBack = useIsFocused();
  if (!isPlacing && !mayBeOrdered && unseen.length === 0) return null;
  return (
    <IntoView on={Number(isBack)}>
      <Stack gap={5}>
        {isPlacing && (
          <InlineAlert>Your order is being placed. Wait for it before you order the same again.</InlineAlert>
        )}
        {mayBeOrdered && (
          <InlineAlert tone="alert" action={{ label: 'Check My Orders', onPress: openOrders }}>
            Your last order may have gone through. Check My Orders before ordering the same again.
          </InlineAlert>
        )}
        {unseen.map(({ orderId }) =>
          settledIds.includes(orderId) ? (
            <InlineAlert key={orderId} tone="success" {...linkTo(orderId)}>
              Open it to see its PIN, or what became of it.
            </InlineAlert>
          ) : (
            <UnpaidOrder
              key={orderId}
              orderId={orderId}
              link={linkTo(orderId)}
              toPay="Open it to pay, or to see its PIN."
            />
          ),
        )}
      </Stack>
    </IntoView>
  );
}

interface UnpaidOrdersProps {
  isFirst?: boolean;
  UnpaidOrder: ComponentType<UnpaidOrderProps>;
}

/**
 * Orders that were seen and wait for their payment. They come and go by themselves: below the cart they push no line away.
 * `isFirst`: the cart is empty, and they stand above the way to the shops.
 */
export function UnpaidOrders({ isFirst = false, UnpaidOrder }: UnpaidOrdersProps) {
  const { settledIds, orders, linkTo } = useKeptOrders();
  const unpaid = orders.filter(({ orderId, isSeen }) => isSeen && !settledIds.includes(orderId));
  return (
    <>
      {unpaid.map(({ orderId }) => (
        <UnpaidOrder key={orderId} orderId={orderId} link={linkTo(orderId, true)} />
      ))}
      {isFirst && <TapShield key={unpaid.length} />}
    </>
  );
}

/** An order that nobody has paid yet, and the way to it. */
export interface UnpaidOrderProps {
  orderId: string;
  link: Pick<ComponentProps<typeof InlineAlert>, 'title' | 'action'>;
  /** What it says while no payment is on its way. */
  toPay?: string;
}

function useKeptOrders() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  const now = useSyncExternalStore(work.subscribe, work.getView);
  // Behind another page nobody reads what comes of them: the cart tells it when its user is back.
  const [view, show] = useState(now);
  if (useIsFocused() && view !== now) show(now);
  const orders = keptOrders(view);
  const openOrder = (orderId: string) => {
    work.makeRoom();
    navigation.navigate('OrderDetail', { orderId, payAt: Date.now() });
  };
  /** `isOld`: it may be of last week, and is no news. */
  const linkTo = (orderId: string, isOld = false) => ({
    title: isOld || orders.length > 1 ? `${orderNumberText(orderId)} was placed.` : 'Your order was placed.',
    action: { label: 'See my order', onPress: () => openOrder(orderId) },
  });
  return { ...view, orders, linkTo };
}
