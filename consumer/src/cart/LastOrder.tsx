import { InlineAlert, IntoView, Stack } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { orderNumberText } from '../texts/orderTexts';
import { keptOrders } from './OrderWork';
import { useOrderWork } from './useOrderWork';

/** Leads from the cart to the orders before it, as long as nobody has seen what became of them, or they are not paid. */
export function LastOrder({ openOrders }: { openOrders: () => void }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { running, unclear, notice, settledIds } = view;
  const orders = keptOrders(view);
  const openOrder = (orderId: string) => {
    work.makeRoom();
    navigation.navigate('OrderDetail', { orderId });
  };
  const isUnclear = running !== 'order' && (unclear !== undefined || notice?.about === 'lost');
  const isPlacing = running === 'order';
  // Whoever leaves the payment comes back to where the cart was left, which is empty now.
  const isBack = useIsFocused();
  if (!isPlacing && !isUnclear && orders.length === 0) return null;
  return (
    <IntoView on={Number(isBack)}>
      <Stack gap={5}>
        {isPlacing && (
          <InlineAlert>Your order is being placed. Wait for it before you order the same again.</InlineAlert>
        )}
        {isUnclear && (
          <InlineAlert tone="alert" action={{ label: 'Check My Orders', onPress: openOrders }}>
            Your last order may have gone through. Check My Orders before ordering the same again.
          </InlineAlert>
        )}
        {orders.map(({ orderId }) => (
          <InlineAlert
            key={orderId}
            tone="success"
            title={orders.length > 1 ? `${orderNumberText(orderId)} was placed.` : 'Your order was placed.'}
            action={{ label: 'See my order', onPress: () => openOrder(orderId) }}
          >
            {settledIds.includes(orderId)
              ? 'Open it to see its PIN, or what became of it.'
              : 'Open it to pay, or to see its PIN.'}
          </InlineAlert>
        ))}
      </Stack>
    </IntoView>
  );
}
