import { orderPhase } from '../orderPhase';
import type { OrderView } from './orderView';

/** What the customer does next about an order: what it or a part of it waits for, or buying the same again. */
export type NextStep = 'decide' | 'pay' | 'collect' | 'reroute' | 'again';

export function nextStep({ state, isClosed, isUnpaid, record: { lines } }: OrderView): NextStep | undefined {
  const isAnyPart = (waiting: string) =>
    state === waiting || (!isClosed && lines.some(({ line_state }) => line_state === waiting));
  if (isAnyPart('SUBSTITUTION_OFFERED')) return 'decide';
  if (isUnpaid) return 'pay';
  return isAnyPart('READY_FOR_PICKUP') ? 'collect' : undefined;
}

/**
 * What stands on top as the page of an order opens. "Buy again" comes only then: an order that ends while its page is
 * open moves nothing there.
 */
export const firstStep = (view: OrderView): NextStep | undefined =>
  nextStep(view) ?? (orderPhase(view.state) === 'past' && !view.needsPin ? 'again' : undefined);

interface Shown {
  /** What stands on top until now. */
  step: NextStep | undefined;
  /** Marevo asks whether a parcel may go to another pickup point. */
  asksReroute: boolean;
}

/** What stands on top from now on. A done step stays, with its outcome, until the order waits for something else. */
export function stepAfter(view: OrderView, { step, asksReroute }: Shown): NextStep | undefined {
  const next = nextStep(view);
  // After the customer has accepted a substitute, "Pay" must not come up under their finger. It stays further down.
  if (next === 'pay' && step === 'decide') return step;
  // Where to collect a parcel is known only once the customer has said whether it may go to another pickup point.
  if (next === undefined || next === 'collect') return asksReroute || step === 'reroute' ? 'reroute' : (next ?? step);
  return next;
}
