import { ThemedText } from '@marevo/ui';
import type { useOrderPayment } from './useOrderPayment';

interface PaymentNewsProps {
  payment: Pick<ReturnType<typeof useOrderPayment>, 'isNews' | 'answers'>;
  text?: string;
}

/** How a payment stands. It is read out when that changes and after each answer, but not when the page is opened. */
export const PaymentNews = ({ payment: { isNews, answers }, text }: PaymentNewsProps) => (
  // A text that becomes a live region while it changes would be read out twice.
  <ThemedText key={`${answers} ${text}`} accessibilityLiveRegion={isNews || answers > 0 ? 'polite' : 'none'}>
    {text}
  </ThemedText>
);
