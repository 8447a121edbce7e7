import { ThemedText } from '@marevo/ui';
import type { useOrderPayment } from './useOrderPayment';

interface PaymentNewsProps {
  payment: Pick<ReturnType<typeof useOrderPayment>, 'isNews' | 'checks'>;
  text?: string;
}

/** How a payment stands. It is read out when that changes and after each check, but not when the page is opened. */
export const PaymentNews = ({ payment: { isNews, checks }, text }: PaymentNewsProps) => (
  // A text that becomes a live region while it changes would be read out twice.
  <ThemedText key={`${checks} ${text}`} accessibilityLiveRegion={isNews || checks > 0 ? 'polite' : 'none'}>
    {text}
  </ThemedText>
);
