import { ORDER_STEPS, orderStepReached } from '@marevo/ui';
import type { OrderRecord } from '../../records/orders/orderRecord';

const PREPARED = ORDER_STEPS.indexOf('Being prepared');

/** A shop begins only after the payment, so an order that is being prepared was paid, too. */
export const wasPaid = ({ payment, lines }: OrderRecord): boolean =>
  payment?.state === 'PAID' || lines.some(({ line_state }) => (orderStepReached(line_state) ?? 0) >= PREPARED);
