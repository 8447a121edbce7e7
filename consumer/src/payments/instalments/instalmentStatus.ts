/*
 * Puts the state of a purchase into words for the customer. A stock problem goes first while
 * owesGoods accepts the state; otherwise the table decides, and a state without an entry sends the
 * customer to Marevo.
 */
import { type InstalmentState, lookUp, owesGoods } from '@marevo/ui';
import type { InstalmentPurchase } from '../../records/payments/instalmentRecords';

/**
 * As a Record over InstalmentState, this table fails to compile when a state has no text.
 */
const STATUS: Record<InstalmentState, string> = {
  AWAITING_INITIAL_PAYMENT: 'Not started',
  ACTIVE: 'Still paying',
  GRACE_PERIOD: 'Time to pay has ended',
  SUSPENDED: 'Purchase on hold',
  FULLY_PAID: 'You have finished paying',
  FULFILMENT_STARTED: 'Getting your item ready',
  COMPLETED: 'Completed',
  CANCELLED: 'Cancelled',
  REFUND_PENDING: 'Refund being processed',
  REFUNDED: 'Refunded',
  REPLACED: 'Moved to another purchase',
};

/** The state of a purchase in the customer's words. */
export const instalmentStatus = (state: InstalmentPurchase['state'], stockProblem = false): string =>
  stockProblem && owesGoods(state)
    ? 'Seller cannot supply your item. Ask Marevo for help.'
    : (lookUp(STATUS, state) ?? 'Check with Marevo');
