import { acceptedEquipmentIn, type ItemReturn, itemReturn, itemReturnsIn } from '../records/itemReturn';
import type { Order } from '../records/order';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { boughtItem, boughtItems } from '../services/returns/boughtItem';
import { piecesLeft } from '../services/returns/piecesLeft';
import { returnableItem } from '../services/returns/returnableItem';
import { returnPlaces } from '../services/returns/returnPlaces';
import { readChoices, returnPreview } from '../services/returns/returnPreview';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';

function open({ world }: Call, fields: Partial<ItemReturn>) {
  const opened = itemReturn({ requestedAt: world.timeIn(0), ...fields });
  itemReturnsIn(world).unshift(opened);
  return { return_case_id: opened.id };
}

function request(call: Call, order: Order) {
  const item = boughtItem(call, order);
  const { can_request, blocked, refund } = returnPreview(call, order);
  const { fee, ...choices } = readChoices(call, order);
  if (!can_request) throw new Refusal(409, blocked ?? 'This item cannot be returned.');
  if (!text(call.body.reason)) throw new Refusal(400, 'Say why the item goes back.');
  const { original_method, options } = returnPlaces(item);
  const pointId = original_method === 'MERCHANT' ? options[0]?.id : choices.pointId;
  if (!options.some(({ id }) => id === pointId)) throw new Refusal(400, 'Choose a return point.');
  if (call.body.acceptedReturnFee !== String(fee)) throw new Refusal(409, 'The return fee has changed.');
  const money = { fee, refund: Number(refund.estimated_refund) };
  return open(call, { orderId: order.id, itemId: item.id, ...money, ...choices, pointId });
}

function requestPersonal(call: Call, order: Order) {
  const item = boughtItem(call, order);
  if (!order.isSecondHand) throw new Refusal(409, 'A shop has sold this item.');
  if (piecesLeft(call.world, item) === 0) throw new Refusal(409, 'This item cannot be returned.');
  const { quantity, paid } = item;
  const reason = text(call.body.reason) || undefined;
  return open(call, { orderId: order.id, itemId: item.id, quantity, refund: paid, reason });
}

/** What of an order may go back, and the requests for it. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /returns': (call, customer) => ({
      items: boughtItems(orderOf(call, customer)).map((item) => returnableItem(call.world, item)),
    }),
    'POST /items/:item/accept-equipment': (call, customer) => {
      acceptedEquipmentIn(call.world).add(boughtItem(call, orderOf(call, customer)).id);
    },
    'GET /items/:item/return-destinations': (call, customer) => returnPlaces(boughtItem(call, orderOf(call, customer))),
    'POST /items/:item/return-preview': (call, customer) => returnPreview(call, orderOf(call, customer)),
    'POST /items/:item/returns': (call, customer) => request(call, orderOf(call, customer)),
    'POST /items/:item/c2c-return': (call, customer) => requestPersonal(call, orderOf(call, customer)),
  }),
};
