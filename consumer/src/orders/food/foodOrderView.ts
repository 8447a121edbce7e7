import type { FoodPickup, OrderLine, OrderRecord } from '../../records/orders/orderRecord';
import {
  type FoodStage,
  foodStage,
  kitchenDeadline,
  OVER_OR_STOPPED,
  trackedFoodPin,
  trackedFoodStage,
} from './foodStage';
import { foodJourneyStep } from './foodTexts';

export interface TrackedFoodLine {
  line: OrderLine;
  /** Where its food waits for the customer. */
  pickup?: FoodPickup;
  stage: FoodStage;
  /** By what was last read, the customer needs the PIN to get its food. */
  needsPin: boolean;
}

/** How current the record is, and the server's time. */
interface Moment {
  isFresh: boolean;
  now: number;
}

const isPaid = ({ payment }: OrderRecord) => payment?.state === 'PAID';

/** What a restaurant order shows now. If the record may be out of date, it gives no times, and no PIN is asked for. */
export function foodOrderView(record: OrderRecord, { isFresh, now }: Moment) {
  const paid = isPaid(record);
  const pickups = record.food_pickups ?? [];
  const isDelivery = record.order.fulfillment_type === 'DELIVERY';
  const isForCollection = !isDelivery || pickups.length > 0;
  const lines: TrackedFoodLine[] = record.lines.map((line) => {
    const pickup = pickups.find(({ group_id }) => group_id === line.fulfillment_group_id);
    const needsPin = trackedFoodPin(line, paid, pickup, now);
    return { line, pickup, stage: trackedFoodStage(line, paid, pickup), needsPin };
  });
  const stages = new Set(lines.map(({ stage }) => stage));
  /** The stage that all lines share. */
  const [stage] = stages.size === 1 ? stages : [];
  const isAtAllPickups = pickups.every(({ state }) => state === 'READY');
  return {
    orderId: record.order.order_id,
    record,
    isFresh,
    paid,
    pickups,
    isDelivery,
    isForCollection,
    lines,
    stage,
    isOpen: lines.some((one) => one.stage !== 'RECEIVED' && one.stage !== 'CLOSED'),
    /** All the food waits at pickup points, and the time to collect it is over. */
    isCollectionOver:
      isFresh &&
      stage === 'READY' &&
      pickups.length > 0 &&
      isAtAllPickups &&
      pickups.every(({ deadline }) => Date.parse(deadline ?? '') <= now),
    // Food that is ready in the kitchen can't be collected before it is at its pickup point.
    journeyStep: stage && (stage !== 'READY' || isAtAllPickups) ? foodJourneyStep(stage, isForCollection) : null,
    kitchen: isFresh ? kitchenDeadline(record.lines, paid, now) : null,
    needsPin: isFresh && lines.some(({ needsPin }) => needsPin),
    /** The order is paid, and the customer will need the PIN later, but not yet. */
    isPinToCome:
      paid &&
      lines.every(({ needsPin }) => !needsPin) &&
      lines.some(({ stage, pickup }) => !OVER_OR_STOPPED.has(stage) && pickup?.state !== 'READY'),
  };
}

export type FoodOrderView = ReturnType<typeof foodOrderView>;

/** Nothing more happens to an order by itself. */
export function isFoodSettled(record: OrderRecord): boolean {
  const { lines, food_pickups } = record;
  return (
    lines.length > 0 &&
    lines.every((line) => ['RECEIVED', 'CLOSED'].includes(foodStage(line, isPaid(record)))) &&
    (food_pickups ?? []).every(({ state }) => state === 'COLLECTED' || state === 'REVIEW')
  );
}
