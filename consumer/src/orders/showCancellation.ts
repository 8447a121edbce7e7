import type { OrderState } from '@marevo/ui';

const CANCELLABLE_LINE_STATES: ReadonlySet<string> = new Set([
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  'READY_FOR_PICKUP',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
] satisfies OrderState[]);

const CANCELLABLE_GROUP_STATES: ReadonlySet<string> = new Set([
  'UNASSIGNED',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'READY_FOR_PICKUP',
]);

/** Whether a line of an order may still be cancelled, by its own state and that of the group that carries it. */
export const showCancellation = (lineState: string, groupState?: string | null): boolean =>
  CANCELLABLE_LINE_STATES.has(lineState) && (!groupState || CANCELLABLE_GROUP_STATES.has(groupState));
