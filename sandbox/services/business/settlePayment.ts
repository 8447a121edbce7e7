import type { BusinessOrder } from '../../records/businessOrder';
import type { World } from '../../server/World';
import { openPayment } from './businessOrderView';

const KEPT_FOR = 3 * 24 * 60 * 60;

/** Completes a payment once the provider has decided on it. Paid goods are at the collection point at once. */
export function settlePayment(world: World, order: BusinessOrder): void {
  const payment = openPayment(order);
  if (!payment || payment.decidedAt > world.timeIn(0)) return;
  payment.status = 'SUCCEEDED';
  order.lifecycle = 'AT_PUDO';
  order.collectBy = world.timeIn(KEPT_FOR);
  order.updates.push({ id: 'arrived', label: 'The goods are at the pickup point', at: world.timeIn(0) });
}
