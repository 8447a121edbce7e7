import { Badge, type BadgeTone } from '../../controls/cards/Badge';
import { type PaymentKind, paymentStatusKind } from './paymentStatusKind';

const paymentStatusLabel = (payer: string): Record<PaymentKind, { text: string; tone: BadgeTone }> => ({
  NOT_STARTED: { text: 'Payment not started', tone: 'neutral' },
  PENDING: { text: `Waiting for ${payer} to approve the payment`, tone: 'neutral' },
  PROCESSING: { text: 'Payment processing - confirming with the provider', tone: 'neutral' },
  PAID: { text: 'Paid', tone: 'success' },
  FAILED: { text: 'Payment failed', tone: 'alert' },
});

interface PaymentStatusBadgeProps {
  /** The platform's own word. */
  state?: string | null;
  /** Who approves the payment, if it is not the user. */
  payer?: string;
  testID?: string;
}

/** How far a payment has come. */
export function PaymentStatusBadge({ state, payer = 'you', testID }: PaymentStatusBadgeProps) {
  const { text, tone } = paymentStatusLabel(payer)[paymentStatusKind(state)];
  return (
    <Badge tone={tone} testID={testID}>
      {text}
    </Badge>
  );
}
