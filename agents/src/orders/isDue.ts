import { orderWaitingOn } from '@marevo/ui';

const WAITS_UNNAMED: ReadonlySet<string> = new Set([
  'NEW',
  'READY',
  'MARKED_DELIVERED',
  'DELIVERY_FAILED',
  'PARTIALLY_FULFILLED',
]);

/** Whether somebody still waits for the order. An agent who doesn't see it may order the same again. */
export const isDue = ({ state }: { state: string }): boolean =>
  WAITS_UNNAMED.has(state) || orderWaitingOn(state, 'staff') !== null;
