import { ORDER_EXCEPTION_STATES } from '@marevo/ui';
import type { FoodStage } from './foodStage';

const STATUS: Record<FoodStage, string> = {
  WAIT_PAYMENT: 'Waiting for payment',
  WAIT_RESTAURANT: 'Waiting for restaurant to accept',
  ACCEPTED: 'Restaurant accepted your order',
  COOKING: 'Your food is cooking',
  READY: 'Food ready for delivery',
  ON_WAY: 'Your food is on the way',
  HANDOVER: 'Check your food and give the PIN',
  RECEIVED: 'Food received',
  CLOSED: 'Order closed',
  PROBLEM: 'There is a problem with your order',
  UNKNOWN: 'Waiting for an order update',
};

/** `collecting`: the customer fetches the food. */
export const foodStatusText = (stage: FoodStage, collecting: boolean): string =>
  stage === 'READY' && collecting ? 'Food ready to collect' : STATUS[stage];

/** Whether the state of the order tells what its stage leaves open: why it has ended, what the problem or the latest news is. */
export const saysMore = (stage: FoodStage, state: string): boolean =>
  stage === 'CLOSED' || stage === 'UNKNOWN' || (stage === 'PROBLEM' && ORDER_EXCEPTION_STATES.has(state));

const STEP: Partial<Record<FoodStage, number>> = {
  WAIT_RESTAURANT: 0,
  ACCEPTED: 1,
  COOKING: 1,
  READY: 2,
  HANDOVER: 2,
  ON_WAY: 2,
  RECEIVED: 3,
};

/** The step reached on the way: restaurant, kitchen, collection or delivery, received. Null: no journey is shown. */
export const foodJourneyStep = (stage: FoodStage, collecting: boolean): number | null =>
  stage === 'ON_WAY' && collecting ? null : (STEP[stage] ?? null);
