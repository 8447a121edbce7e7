import { InlineAlert } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useOrderWork } from './useOrderWork';

/** Leads from the cart to the order before it, as long as nobody has seen what became of that one. */
export function LastOrder({ openOrders }: { openOrders: () => void }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  const { running, unclear, notice, placed, missedOrderId } = useSyncExternalStore(work.subscribe, work.getView);
  const orderId = placed?.orderId ?? missedOrderId;
  const openOrder = () => {
    work.set({ placed: undefined, missedOrderId: undefined });
    if (orderId) navigation.navigate('OrderDetail', { orderId });
  };
  const isUnclear = running !== 'order' && (unclear !== undefined || notice?.about === 'lost');
  return (
    <>
      {running === 'order' && (
        <InlineAlert>Your order is being placed. Wait for it before you order the same again.</InlineAlert>
      )}
      {isUnclear && (
        <InlineAlert tone="alert" action={{ label: 'Check My Orders', onPress: openOrders }}>
          Your last order may have gone through. Check My Orders before ordering the same again.
        </InlineAlert>
      )}
      {orderId && (
        <InlineAlert title="Your order was placed." action={{ label: 'See my order', onPress: openOrder }}>
          Open it to pay, or to see its PIN.
        </InlineAlert>
      )}
    </>
  );
}
