import { Badge, type BadgeTone } from '../../controls/cards/Badge';
import { type PaymentKind, paymentStatusKind } from './paymentStatusKind';

const PAYMENT_STATUS_LABEL: Record<PaymentKind, { text: string; tone: BadgeTone }> = {
  NOT_STARTED: { text: 'Payment not started', tone: 'neutral' },
  PENDING: { text: 'Waiting for you to approve the payment', tone: 'neutral' },
  PROCESSING: { text: 'Payment processing - confirming with the provider', tone: 'neutral' },
  PAID: { text: 'Paid', tone: 'success' },
  FAILED: { text: 'Payment failed', tone: 'alert' },
};

/** How far a payment has come; `state` is the platform's own word. */
export function PaymentStatusBadge({ state, testID }: { state?: string | null; testID?: string }) {
  const { text, tone } = PAYMENT_STATUS_LABEL[paymentStatusKind(state)];
  return (
    <Badge tone={tone} testID={testID}>
      {text}
    </Badge>
  );
}
