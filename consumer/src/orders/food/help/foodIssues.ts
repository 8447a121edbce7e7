import type { IconName } from '@marevo/ui';

/** A kind of food problem that a report can name. */
export interface FoodIssue {
  type: string;
  label: string;
  /** A report of this kind names the dishes concerned. */
  item: boolean;
  icon: IconName;
  /** Offered before "Other problems" is asked for. */
  isUsual: boolean;
}

type Row = [type: string, label: string, icon: IconName, about: { item?: true; isUsual?: true }];

const ROWS: Row[] = [
  ['ITEM_NOT_RECEIVED', 'My food has not arrived', 'clock', { isUsual: true }],
  ['MISSING_PARTS', 'Some food is missing', 'bag', { item: true, isUsual: true }],
  ['WRONG_ITEM', 'I received the wrong food', 'restaurant', { item: true, isUsual: true }],
  ['NOT_AS_DESCRIBED', 'The meal is not as ordered', 'clipboard', { item: true }],
  ['DAMAGED_ITEM', 'Food spilled or arrived damaged', 'package-x', { item: true, isUsual: true }],
  ['OTHER', 'Food quality or safety problem', 'warning', { item: true, isUsual: true }],
  ['DELIVERY_PROBLEM', 'Problem with delivery', 'bike', {}],
  ['PAYMENT', 'Problem with payment', 'wallet', {}],
  ['REFUND_DECISION', 'Problem with a refund decision', 'banknote', {}],
];

export const FOOD_ISSUES: readonly FoodIssue[] = ROWS.map(([type, label, icon, { item = false, isUsual = false }]) => ({
  type,
  label,
  icon,
  item,
  isUsual,
}));
