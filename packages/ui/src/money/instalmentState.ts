/** How far goods are that somebody pays bit by bit. The server may know more of them. */
export type InstalmentState =
  | 'AWAITING_INITIAL_PAYMENT'
  | 'ACTIVE'
  | 'GRACE_PERIOD'
  | 'SUSPENDED'
  | 'FULLY_PAID'
  | 'FULFILMENT_STARTED'
  | 'COMPLETED'
  | 'CANCELLED'
  | 'REFUND_PENDING'
  | 'REFUNDED'
  | 'REPLACED';

const OWED: readonly string[] = ['ACTIVE', 'GRACE_PERIOD', 'FULLY_PAID', 'SUSPENDED'] satisfies InstalmentState[];

const CALLED_OFF: readonly string[] = [
  'CANCELLED',
  'REFUND_PENDING',
  'REFUNDED',
  'REPLACED',
] satisfies InstalmentState[];

/** Nothing more is to be paid for it, whatever was left. */
export const isCalledOff = (state: string): boolean => CALLED_OFF.includes(state);

/** While the seller still owes the goods, a missing item matters more than the state. */
export const owesGoods = (state: string): boolean => OWED.includes(state);
