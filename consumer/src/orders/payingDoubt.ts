import { formatDateTime } from '@marevo/ui';
import { CLOSED_LINE_STATES, type OrderLine, type OrderRecord } from '../records/orders/orderRecord';
import { joined } from '../texts/joined';
import { arrivalText } from '../texts/windowText';

interface Doubts {
  /** The chosen time has passed, in words. */
  late?: string;
  /** Its customer has asked to cancel it, in words. */
  cancelled?: string;
  isPinLost: boolean;
  isBoughtAgain: boolean;
}

export const BOUGHT_AGAIN = 'You put the same into the cart again. Pay this order only if you want both.';

/** What speaks against paying an order, and what to do instead. */
export function payingDoubt({ late, cancelled, isPinLost, isBoughtAgain }: Doubts): string {
  const reason = cancelled ?? (isPinLost && 'The PIN of this order is not on this phone.');
  const advice =
    (isBoughtAgain && BOUGHT_AGAIN) ||
    (cancelled && 'Paying does not take that back: if you still want it, order it again.') ||
    (isPinLost && 'If no other phone has it, order the same again instead of paying.') ||
    (late && 'Pay only if it is still wanted.');
  return joined([late, reason, advice], ' ');
}

/** Whether the customer has asked to cancel an unpaid order, or a part of it. */
export function cancelDoubt(lines: readonly OrderLine[], isAsked: (lineId: string) => boolean): string | undefined {
  const open = lines.filter(({ line_state }) => !CLOSED_LINE_STATES.has(line_state));
  const asked = open.filter(({ order_line_id }) => isAsked(order_line_id));
  if (asked.length === 0) return undefined;
  return `You asked to cancel ${asked.length < open.length ? 'a part of this order' : 'this order'}.`;
}

/** Whether the time is over at which an unpaid order was to come. */
export function timeDoubt({ order }: OrderRecord, now: number): string | undefined {
  const { delivery_timing: timing, delivery_scheduled_for: earliest, delivery_window_end: latest } = order;
  if (timing === 'ASAP' || !earliest || Date.parse(latest ?? earliest) > now) return undefined;
  return `The chosen time has passed: ${latest ? arrivalText({ earliest, latest }) : formatDateTime(earliest)}.`;
}
