import { Badge, orderStatusTone } from '@marevo/ui';
import { FAILED_PAYMENTS } from './failedPayments';

interface StateBadgeProps {
  /** The state of an order or its payment, such as "DELIVERY_FAILED". */
  state: string;
  text: string;
}

/** Stands out if somebody has to do something about the order. */
export function StateBadge({ state, text }: StateBadgeProps) {
  const standsOut = orderStatusTone(state) === 'alert' || state === 'AWAITING_PAYMENT' || FAILED_PAYMENTS.has(state);
  return <Badge tone={state === 'PAID' ? 'success' : standsOut ? 'warning' : 'neutral'}>{text}</Badge>;
}
