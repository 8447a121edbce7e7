import { ThemedText } from '@marevo/ui';

interface PaymentNewsProps {
  isNews: boolean;
  text?: string;
}

/** How a payment stands. It is read out when that changes, but not when the page is opened. */
export const PaymentNews = ({ isNews, text }: PaymentNewsProps) => (
  // A text that becomes a live region while it changes would be read out twice.
  <ThemedText key={text} accessibilityLiveRegion={isNews ? 'polite' : 'none'}>
    {text}
  </ThemedText>
);
