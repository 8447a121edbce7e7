import type { Order } from '../../records/order';
import type { Shopper } from '../../records/shopper';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { ordersToday } from './ordersToday';

/** The order that a path names, if it is the customer's own. */
export function orderOf({ world, params }: Call, { customerId }: Shopper): Order {
  const order = ordersToday(world).find((one) => one.customerId === customerId && one.id === params.order);
  if (!order) throw new Refusal(404, 'This order does not exist.');
  return order;
}
