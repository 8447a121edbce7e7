import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { shopRoutes } from '../services/wholesale/buyerRoutes';
import { offerById } from '../services/wholesale/offers';
import { changeOrder, requireState, requireVersion } from '../services/wholesale/orders';
import { orderRow } from '../services/wholesale/orderView';
import { changeShipment, packGoods, warehouseSheet } from '../services/wholesale/packing';
import { businessName } from '../services/wholesale/places';
import {
  canReaccept,
  canRejectAccepted,
  saleById,
  saleLabel,
  salesOf,
  saleView,
  sellerMoney,
} from '../services/wholesale/saleView';

/** What a shop does with the orders that businesses send it. */
export const family: Family = {
  base: '',
  signedIn: shopRoutes({
    'GET /sales': ({ world }, { shopId }) => ({
      sales: salesOf(world, shopId).map((order) => ({
        ...orderRow(world, order),
        buyer: businessName(world, order.businessId),
        lifecycle_label: saleLabel(order),
        seller_money: sellerMoney(world, order),
      })),
    }),
    'GET /sales/:id': ({ world, params }, { shopId }) => saleView(world, saleById(world, shopId, params.id)),

    'POST /sales/:id/accept': ({ world, params, body }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      requireVersion(order, body.expected_version);
      if (!(body.reaccept === true && canReaccept(order))) requireState(order, 'AWAITING_REVIEW');
      // A shop that has agreed on a price has promised the quantity, too.
      const unpromised = order.priceRequestId ? [] : order.lines;
      const missing = unpromised.find(({ offerId, quantity }) => offerById(world, offerId).stock < quantity);
      if (missing) throw new Refusal(422, `You have too few of ${offerById(world, missing.offerId).name}.`);
      changeOrder(world, order, 'ACCEPTED', {
        lifecycle: 'AWAITING_PAYMENT',
        rejectionReason: null,
        shopPaysDelivery: order.shopPaysDelivery || body.pay_delivery === true,
      });
      return { purchase_order_id: order.id };
    },
    'POST /sales/:id/reject': ({ world, params, body }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      requireVersion(order, body.expected_version);
      if (!canRejectAccepted(order)) requireState(order, 'AWAITING_REVIEW');
      const rejectionReason = text(body.reason) || 'Cannot supply this order';
      changeOrder(world, order, 'REJECTED', { lifecycle: 'REJECTED', rejectionReason });
      return { purchase_order_id: order.id };
    },
    'POST /sales/:id/dispatch': ({ world, params }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      requireState(order, 'READY_FOR_DISPATCH');
      if (order.deliveryMode !== 'WHOLESALER_FREE_DELIVERY') throw new Refusal(409, 'Marevo collects these goods.');
      changeOrder(world, order, 'DISPATCHED', { lifecycle: 'DISPATCHED', dispatchedAt: world.timeIn(0) });
      return { purchase_order_id: order.id };
    },
    'POST /sales/:id/deliver': ({ world, params, body }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      requireState(order, 'DISPATCHED');
      if (order.pin === null || order.pin !== text(body.pin)) return { pin_result: { result: 'WRONG_PIN' } };
      changeOrder(world, order, 'DELIVERED', { lifecycle: 'DELIVERED' });
      return { pin_result: { result: 'SUCCESS' } };
    },

    'GET /sales/:id/warehouse': ({ world, params }, { shopId }) =>
      warehouseSheet(world, saleById(world, shopId, params.id)),
    'POST /sales/:id/shipments': ({ world, params, body }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      packGoods(world, order, body);
      return warehouseSheet(world, order);
    },
    'POST /sales/:id/shipments/:shipment': ({ world, params, body }, { shopId }) => {
      const order = saleById(world, shopId, params.id);
      changeShipment(world, order, params.shipment, body);
      return warehouseSheet(world, order);
    },
  }),
};
