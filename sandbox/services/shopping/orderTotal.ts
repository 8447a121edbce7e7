import type { Order } from '../../records/order';
import { asPaid } from './asPaid';

/** What the customer pays for an order, with its delivery. */
export function orderTotal(order: Order): number {
  const { items, deliveryFee, discount, taxAdded } = asPaid(order);
  return items.reduce((total, { price, quantity }) => total + price * quantity, deliveryFee + taxAdded - discount);
}
