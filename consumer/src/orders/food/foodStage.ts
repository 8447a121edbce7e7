import type { OrderState } from '@marevo/ui';
import { CLOSED_LINE_STATES, type FoodPickup, type OrderLine } from '../../records/orders/orderRecord';

/** What a customer sees of one line of a restaurant order. */
export type FoodStage =
  | 'CLOSED'
  | 'PROBLEM'
  | 'WAIT_PAYMENT'
  | 'RECEIVED'
  | 'HANDOVER'
  | 'ON_WAY'
  | 'READY'
  | 'COOKING'
  | 'ACCEPTED'
  | 'WAIT_RESTAURANT'
  | 'UNKNOWN';

export const OVER_OR_STOPPED: ReadonlySet<FoodStage> = new Set(['RECEIVED', 'CLOSED', 'PROBLEM']);

type TrackedLine = Pick<OrderLine, 'line_state' | 'estimated_ready_at' | 'fulfillmentGroup'>;

const states = (...all: OrderState[]): ReadonlySet<string | undefined> => new Set(all);

const PROBLEM = states(
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'DELIVERY_FAILED',
  'RETURNED_TO_MERCHANT',
  'REDELIVERY_SCHEDULED',
  'SUBSTITUTION_OFFERED',
);
export const RECEIVED = states('SETTLEMENT_ELIGIBLE', 'COMPLETE', 'CUSTOMER_CONFIRMED', 'RESOLVED_RELEASE');
const HANDOVER = states('MARKED_DELIVERED', 'CUSTOMER_COLLECTED');
const ON_WAY = states('PICKED_UP', 'OUT_FOR_DELIVERY');

const IN_KITCHEN: Record<string, FoodStage> = {
  READY: 'READY',
  READY_FOR_PICKUP: 'READY',
  PREPARING: 'COOKING',
  MERCHANT_ACCEPTED: 'ACCEPTED',
  NEW: 'WAIT_RESTAURANT',
  MERCHANT_NOTIFIED: 'WAIT_RESTAURANT',
};

const waitsForCollection = ({ fulfillmentGroup: group }: TrackedLine) =>
  group?.type === 'PICKUP' && group.state === 'READY_FOR_PICKUP';

/** A cancellation outranks a problem, a problem a missing payment, and a confirmed handover every movement. */
export function foodStage(line: TrackedLine, paid: boolean): FoodStage {
  const { line_state: state, fulfillmentGroup: group } = line;
  if (CLOSED_LINE_STATES.has(state)) return 'CLOSED';
  if (PROBLEM.has(state) || PROBLEM.has(group?.state)) return 'PROBLEM';
  if (!paid) return 'WAIT_PAYMENT';
  if (group?.pin_confirmed_at || RECEIVED.has(state)) return 'RECEIVED';
  if (HANDOVER.has(group?.state)) return 'HANDOVER';
  if (ON_WAY.has(group?.state)) return 'ON_WAY';
  if (waitsForCollection(line)) return 'READY';
  return Object.hasOwn(IN_KITCHEN, state) ? (IN_KITCHEN[state] ?? 'UNKNOWN') : 'UNKNOWN';
}

/** The stage of a line whose food may wait at a pickup place. */
export function trackedFoodStage(line: TrackedLine, paid: boolean, pickup?: FoodPickup): FoodStage {
  const stage = foodStage(line, paid);
  if (!pickup || !paid || stage === 'CLOSED' || stage === 'PROBLEM') return stage;
  if (pickup.state === 'COLLECTED') return 'RECEIVED';
  if (pickup.state === 'REVIEW') return 'PROBLEM';
  if (pickup.state === 'READY') return 'READY';
  // The delivery ends at the pickup place, not with the customer.
  return stage === 'HANDOVER' || stage === 'RECEIVED' ? 'ON_WAY' : stage;
}

/** Whether the customer needs the handover PIN for a line without a pickup place. */
export function foodPinRelevant(line: TrackedLine, paid: boolean): boolean {
  const stage = foodStage(line, paid);
  if (!line.fulfillmentGroup) return false;
  return stage === 'ON_WAY' || stage === 'HANDOVER' || (stage === 'READY' && waitsForCollection(line));
}

/** Whether the customer needs the handover PIN for any line. `now` is in milliseconds, as everywhere below. */
export function trackedFoodPin(line: TrackedLine, paid: boolean, pickup: FoodPickup | undefined, now: number): boolean {
  if (!pickup) return foodPinRelevant(line, paid);
  return (
    pickup.state === 'READY' &&
    Date.parse(pickup.deadline ?? '') > now &&
    trackedFoodStage(line, paid, pickup) === 'READY'
  );
}

/** When the whole order is ready by the kitchen's estimates; null while one of them is missing. */
export function kitchenDeadline(
  lines: readonly TrackedLine[],
  paid: boolean,
  now: number,
): { at: string; overdue: boolean } | null {
  const cooking = lines.filter((line) => ['ACCEPTED', 'COOKING'].includes(foodStage(line, paid)));
  const latest = Math.max(...cooking.map(({ estimated_ready_at }) => Date.parse(estimated_ready_at ?? '')));
  return Number.isFinite(latest) ? { at: new Date(latest).toISOString(), overdue: latest <= now } : null;
}

interface Read {
  online: boolean;
  /** The last read succeeded and belongs to what is shown. */
  succeeded: boolean;
  readAt: number;
}

/** Whether what was read may be shown as current. */
export const trackingFresh = ({ online, succeeded, readAt }: Read, now: number, maxAgeMs = 30_000): boolean =>
  online && succeeded && Number.isFinite(readAt) && readAt > 0 && now >= readAt && now - readAt < maxAgeMs;
