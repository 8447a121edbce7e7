import { stateOf } from '../server/World';
import { newId } from './newId';

/** Money that goes back to a customer, once the office agrees. */
export interface Refund {
  id: string;
  orderId: string;
  /** The part of the order that was cancelled. Left out if the money is for the delivery. */
  lineId?: string;
  amount: number;
  status: 'REQUESTED' | 'APPROVED' | 'POSTED' | 'REJECTED';
  payout?: 'PENDING' | 'PROVIDER_SENT' | 'PAID' | 'FAILED';
}

/** The oldest first. */
export const refundsIn = stateOf<Refund[]>(() => []);

export const refund = (fields: Partial<Refund> = {}): Refund => ({
  id: newId('refund'),
  orderId: 'order',
  lineId: 'line',
  amount: 10_000,
  status: 'REQUESTED',
  ...fields,
});
