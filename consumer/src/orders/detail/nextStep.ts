import { paymentStatusKind } from '@marevo/ui';
import { orderPhase } from '../orderPhase';
import type { OrderView } from './orderView';

/** What the customer does next about an order: what it waits for, or the same order again. */
export type NextStep = 'decide' | 'pay' | 'collect' | 'reroute' | 'again';

export function nextStep({ state, isClosed, record: { payment } }: OrderView): NextStep | undefined {
  if (state === 'SUBSTITUTION_OFFERED') return 'decide';
  if (!isClosed && paymentStatusKind(payment?.state) !== 'PAID') return 'pay';
  return state === 'READY_FOR_PICKUP' ? 'collect' : undefined;
}

/** What the page of an order begins with as it opens. An order that ends on the open page moves nothing there. */
export const firstStep = (view: OrderView): NextStep | undefined =>
  nextStep(view) ?? (orderPhase(view.state) === 'past' && !view.needsPin ? 'again' : undefined);
