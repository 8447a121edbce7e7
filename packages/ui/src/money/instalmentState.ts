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

/** While the seller still owes the goods, a missing item matters more than the state. */
export const owesGoods = (state: string): boolean => OWED.includes(state);
