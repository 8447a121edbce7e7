import { InlineAlert, IntoView } from '@marevo/ui';
import type { OrderNotice } from './OrderWork';

interface OrderNoticeBannerProps {
  notice?: OrderNotice;
  openOrders: () => void;
}

/** What came of the last tap on "Continue to payment", far below. */
export function OrderNoticeBanner({ notice, openOrders }: OrderNoticeBannerProps) {
  if (!notice) return null;
  const { about, text } = notice;
  return (
    <IntoView key={text}>
      <InlineAlert
        tone={about === 'price' ? 'warning' : 'alert'}
        title={about === 'price' ? 'A price changed' : undefined}
        action={about === 'lost' ? { label: 'My orders', onPress: openOrders } : undefined}
      >
        {text}
      </InlineAlert>
    </IntoView>
  );
}
