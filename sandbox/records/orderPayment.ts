import { stateOf } from '../server/World';
import { newId } from './newId';

/** One try to collect the money of an order. */
export interface PaymentAttempt {
  id: string;
  /** "MTN", "AIRTEL" or "CARD". */
  provider: string;
  status: 'PROCESSING' | 'STILL_BEING_CONFIRMED' | 'SUCCEEDED' | 'FAILED';
  amount: number;
  startedAt: string;
  /** When the provider says what became of it. */
  decidedAt: string;
  payingNumber?: string;
  /** Through a payment link. */
  isBySomebodyElse?: boolean;
  /** Why it failed. */
  failure?: string;
}

export function paymentAttempt(fields: Partial<PaymentAttempt> = {}): PaymentAttempt {
  const now = new Date().toISOString();
  return {
    id: newId('payment'),
    provider: 'MTN',
    status: 'PROCESSING',
    amount: 0,
    startedAt: now,
    decidedAt: now,
    ...fields,
  };
}

export interface OrderPayment {
  /** Newest first. */
  attempts: PaymentAttempt[];
  /** Through it somebody else may pay. */
  link?: { id: string; endsAt: string };
  /** The provider never says what became of the payment that waits, or else of the next one. */
  isUnclear?: boolean;
  /** The provider refuses the payment that waits, or else the next one, and says this. */
  refusal?: string;
}

/** By order. */
export const orderPaymentsIn = stateOf(() => new Map<string, OrderPayment>());
