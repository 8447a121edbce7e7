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
  /** Somebody else pays, through the customer's payment link. */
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
  /** The link through which somebody else may pay. */
  link?: { id: string; endsAt: string };
  /** The provider never says what became of the payment under way or, if there is none, of the next one. */
  isUnclear?: boolean;
  /** What the provider says when it refuses the payment under way or, if there is none, the next one. */
  refusal?: string;
}

/** By order. */
export const orderPaymentsIn = stateOf(() => new Map<string, OrderPayment>());
