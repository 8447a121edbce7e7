import type { Order } from '../../records/order';

/** What is said about the money for goods, and about the points that helped to pay for them. */
export const refundNote = ({ pointsUsed }: Order, money: string): string =>
  pointsUsed > 0 ? `${money} Points that paid for these goods come back, too.` : money;
