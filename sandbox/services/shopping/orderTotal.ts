import type { Order } from '../../records/order';

/** What the customer pays for an order, with its delivery. */
export const orderTotal = ({ items, deliveryFee, discount, taxAdded }: Order): number =>
  items.reduce((total, { price, quantity }) => total + price * quantity, deliveryFee + taxAdded - discount);
