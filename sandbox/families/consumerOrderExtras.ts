import type { Order } from '../records/order';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCancelled, isFinished } from '../services/shopping/isFinished';
import { saleOf } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';
import { earnedPoints, usedPoints } from '../services/shopping/rewards';
import { isPrescribed } from '../services/shopping/specialGoods';

function wantsPrescription(world: World, order: Order): boolean {
  if (isFinished(order) || isCancelled(order)) return false;
  return order.items.some(({ offerId }) => isPrescribed(saleOf(world, offerId).product));
}

function pointsOf(world: World, order: Order) {
  const entries = [
    { type: 'EARNED', points: earnedPoints(world, order), description: 'For this order' },
    { type: 'REDEEMED', points: -usedPoints(world, order), description: 'Used at checkout' },
  ].filter(({ points }) => points !== 0);
  const message = isFinished(order) ? 'The points are in your balance.' : 'Points are added when you have your order.';
  return { status: entries.length > 0 ? 'ACTIVE' : 'NO_PROGRAMME', message, entries, order_number: order.number };
}

/** What belongs to an order besides its goods. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /gift': (call, customer) => {
      const { gift, number } = orderOf(call, customer);
      return {
        order_number: number,
        gift: gift && {
          recipient_name: gift.recipientName,
          recipient_phone: gift.recipientPhone,
          message: gift.message,
          sender_name: gift.senderName,
          delivery_instructions: gift.instructions,
        },
      };
    },
    'GET /rewards': (call, customer) => pointsOf(call.world, orderOf(call, customer)),
    'GET /prescription-needed': (call, customer) => ({
      needed: wantsPrescription(call.world, orderOf(call, customer)),
    }),
    'POST /prescription': (call, customer) => {
      const order = orderOf(call, customer);
      if (!text(call.body.file)) throw new Refusal(400, 'Choose a photo.');
      order.prescriptionPhotos += 1;
      return { photos: order.prescriptionPhotos };
    },
  }),
};
