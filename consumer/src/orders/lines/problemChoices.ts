import type { OrderState } from '@marevo/ui';
import type { OrderView } from '../detail/orderView';
import { HEALTH_ORDER_PROBLEMS } from '../healthGoods';
import { PART_ORDER_PROBLEMS } from '../returns/partReturns';

export const ORDER_PROBLEM_CHOICES = ['Items missing', 'Wrong items', 'Items damaged', 'Other problem'] as const;

/** A problem with the whole order is being looked into, or was settled. */
export const PROBLEM_STATES: ReadonlySet<string> = new Set([
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'RESOLVED_REFUND',
  'RESOLVED_RELEASE',
] satisfies OrderState[]);

/** A problem with the whole order can be reported once all of it was received. */
export const canReportProblem = ({ record: { order, lines } }: Pick<OrderView, 'record'>): boolean =>
  !PROBLEM_STATES.has(order.state) &&
  lines.length > 0 &&
  lines.every(({ line_state }) => line_state === 'SETTLEMENT_ELIGIBLE');

export function problemChoices({ isHealthOnly, hasParts }: Pick<OrderView, 'isHealthOnly' | 'hasParts'>) {
  if (isHealthOnly) return HEALTH_ORDER_PROBLEMS.map(({ value }) => value);
  return hasParts ? PART_ORDER_PROBLEMS : ORDER_PROBLEM_CHOICES;
}

/** The text to send; empty while it says too little. */
export function problemText(choice: string, description: string): string {
  const words = description.trim();
  if (!words && (choice === '' || choice === 'Other problem')) return '';
  return [choice, words].filter(Boolean).join('. ');
}
