import { AnswerAlert } from '@marevo/ui';
import type { PlaceOrder } from './usePlaceOrder';

interface OrderNoticeBannerProps {
  order: PlaceOrder;
  openOrders: () => void;
}

/** Tells at the top what came of the last tap on "Continue to payment", far below. */
export function OrderNoticeBanner({ order, openOrders }: OrderNoticeBannerProps) {
  const { notice, unclear, isChecking } = order;
  if (!notice) return null;
  const { about, text } = notice;
  const look = unclear?.canBeFound
    ? { label: 'Find my order', onPress: order.find, loading: isChecking }
    : { label: 'My orders', onPress: openOrders };
  return (
    <AnswerAlert
      tone={about === 'price' ? 'warning' : 'alert'}
      title={about === 'price' ? 'A price changed' : undefined}
      action={about === 'lost' ? look : undefined}
    >
      {text}
    </AnswerAlert>
  );
}
