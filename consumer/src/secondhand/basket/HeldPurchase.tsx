/*
 * Shows an alert on the focused screen as long as a purchase is held, worded by what is known
 * about its order.
 */
import { AnswerAlert } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useUsedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Leads back to a purchase whose checkout was left before anybody knew whether there is an order. */
export function HeldPurchase() {
  const navigation = useNavigation<ConsumerNavigation>();
  const isSeen = useIsFocused();
  const { running, held, failure, isUnclear } = useUsedPurchaseWork();
  if (!held || !isSeen) return null;
  const { request, titles } = held;
  const [listingId, ...others] = request.listingIds;
  // A single listing reopens the checkout of that item; with "a" and "b", `others` holds "b" and
  // the route gets no parameters.
  const open = () => navigation.navigate('UsedCheckout', others.length > 0 ? undefined : { listingId });
  // A failure counts as a refusal only while no "pay" is running, and `isUnclear` is asked first
  // below, so it wins.
  const isRefused = failure && running !== 'pay';
  return (
    <AnswerAlert tone="warning" title={titles.join(', ')} action={{ label: 'Open checkout', onPress: open }}>
      {isUnclear
        ? 'Check whether your order was created.'
        : isRefused
          ? 'No order was created.'
          : 'Your order is still being sent.'}
    </AnswerAlert>
  );
}
