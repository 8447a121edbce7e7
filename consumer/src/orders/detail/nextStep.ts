import { orderPhase } from '../orderPhase';
import type { OrderView } from './orderView';

/** What the customer does next about an order: what it or a part of it waits for, or the same order again. */
export type NextStep = 'decide' | 'pay' | 'collect' | 'reroute' | 'again';

export function nextStep({ state, isClosed, isUnpaid, record: { lines } }: OrderView): NextStep | undefined {
  const isAnyPart = (waiting: string) =>
    state === waiting || (!isClosed && lines.some(({ line_state }) => line_state === waiting));
  if (isAnyPart('SUBSTITUTION_OFFERED')) return 'decide';
  if (isUnpaid) return 'pay';
  return isAnyPart('READY_FOR_PICKUP') ? 'collect' : undefined;
}

/** What the page of an order begins with as it opens. An order that ends on the open page moves nothing there. */
export const firstStep = (view: OrderView): NextStep | undefined =>
  nextStep(view) ?? (orderPhase(view.state) === 'past' && !view.needsPin ? 'again' : undefined);

interface Shown {
  /** What stands on top until now. */
  step: NextStep | undefined;
  /** Marevo asks whether a parcel may go to another pickup point. */
  asksReroute: boolean;
}

/** What stands on top from now on. It stays when it is done, with what came of it, until the order waits for something else. */
export function stepAfter(view: OrderView, { step, asksReroute }: Shown): NextStep | undefined {
  const next = nextStep(view);
  // Where a substitute was just accepted, no "Pay" may come under the finger. It stands further down, as before.
  if (next === 'pay' && step === 'decide') return step;
  // Where to collect a parcel is known only once that is answered.
  if (next === undefined || next === 'collect') return asksReroute || step === 'reroute' ? 'reroute' : (next ?? step);
  return next;
}
