/** How far goods are that a customer pays for bit by bit. The server may know more states. */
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

/** Whether the purchase was called off: nothing more is to be paid, whatever was left. */
export const isCalledOff = (state: string): boolean => CALLED_OFF.includes(state);

/** Whether the seller still owes the goods: a missing item then matters more than the state. */
export const owesGoods = (state: string): boolean => OWED.includes(state);
