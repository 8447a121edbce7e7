/*
 * Subscribes to the shared order work and announces a basket order for as long as its entry isn't
 * marked as seen.
 */
import { AnswerAlert } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Leads to an order that was made after its checkout had been left. */
export function MissedPurchase() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { work } = useOrderWork();
  const { orders } = useSyncExternalStore(work.subscribe, work.getView);
  // Of several unseen basket orders only the last in the list is announced; with none, `at(-1)`
  // gives undefined and nothing is drawn.
  const orderId = orders.filter(({ isFromBasket, isSeen }) => isFromBasket && !isSeen).at(-1)?.orderId;
  if (!orderId) return null;
  const openOrder = () => navigation.navigate('OrderDetail', { orderId });
  return (
    <AnswerAlert tone="warning" title="Your order was placed." action={{ label: 'See my order', onPress: openOrder }}>
      Open it to pay, or to see its PIN.
    </AnswerAlert>
  );
}
