import { orderStatusTone, paymentStatusKind } from '@marevo/ui';
import { FAILED_PAYMENTS } from './failedPayments';

/** The agent or the customer has to pay, to give the PIN, or to say that the goods have come. */
const TO_DO: ReadonlySet<string> = new Set(['AWAITING_PAYMENT', 'MARKED_DELIVERED', 'CUSTOMER_CONFIRMATION_PENDING']);

/** Whether the state of an order or its payment is shown in amber: something has to be done, or has gone wrong. */
export const standsOut = (state: string): boolean =>
  orderStatusTone(state) === 'alert' ||
  TO_DO.has(state) ||
  FAILED_PAYMENTS.has(state) ||
  paymentStatusKind(state) === 'PENDING';
