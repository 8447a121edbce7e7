import { AnswerAlert } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useUsedPurchaseWork } from '../../cart/UsedPurchaseWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Leads to an order that was made after its checkout had been left. */
export function MissedPurchase() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { missedOrderId: orderId } = useUsedPurchaseWork();
  if (!orderId) return null;
  const openOrder = () => navigation.navigate('OrderDetail', { orderId });
  return (
    <AnswerAlert tone="warning" title="Your order was placed." action={{ label: 'See my order', onPress: openOrder }}>
      Open it to pay, or to see its PIN.
    </AnswerAlert>
  );
}
