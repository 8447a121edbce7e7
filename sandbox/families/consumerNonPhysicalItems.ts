import { ordersIn } from '../records/order';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { nonPhysicalItems, openDigitalItem } from '../services/shopping/nonPhysicalItems';
import { orderOf } from '../services/shopping/orderOf';

/** The digital items and services that a customer has bought. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/non-physical': (call, customer) => nonPhysicalItems(call.world, orderOf(call, customer)),
    'POST /digital-items/:item/open': (call, { customerId }) =>
      openDigitalItem(
        call,
        ordersIn(call.world).filter((order) => order.customerId === customerId),
      ),
  }),
};
