import { formatDateTime } from '@marevo/ui';
import { CLOSED_LINE_STATES, type OrderLine, type OrderRecord } from '../records/orders/orderRecord';
import { arrivalText } from '../texts/windowText';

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
