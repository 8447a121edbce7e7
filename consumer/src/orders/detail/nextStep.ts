import { paymentStatusKind } from '@marevo/ui';
import type { OrderView } from './orderView';

/** What the order waits for the customer to do. */
export type NextStep = 'decide' | 'pay' | 'collect' | 'reroute';

export function nextStep({ state, isClosed, record: { payment } }: OrderView): NextStep | undefined {
  if (state === 'SUBSTITUTION_OFFERED') return 'decide';
  if (!isClosed && paymentStatusKind(payment?.state) !== 'PAID') return 'pay';
  return state === 'READY_FOR_PICKUP' ? 'collect' : undefined;
}
