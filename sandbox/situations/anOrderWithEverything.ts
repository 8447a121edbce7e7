/*
 * Builds one delivered order with goods of four shops, then adds returns, a refund and disputes to
 * it. The order has to come first, since all of these refer to its id and to single lines or items
 * of it.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { dispute, disputesIn } from '../records/dispute';
import { itemReturn, itemReturnsIn } from '../records/itemReturn';
import { order, ordersIn } from '../records/order';
import { travelOf } from '../records/orderTravel';
import { refund, refundsIn } from '../records/refund';
import { addPerson } from '../samples/addPerson';
import { ordered } from '../samples/customerShopping';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

const HOUR = 3600;

/** The longest page that an order can have. */
export const situation: Situation = {
  name: 'an order with everything',
  start: (world) => {
    const customer = agentCustomer({ agentId: admitAgent(world, addPerson(world, 'An agent')).id });
    agentCustomersIn(world).push(customer);
    // Last changed 48 hours ago, so the disputes, opened 5 hours ago, come after the delivery.
    const bought = order({
      number: 'MRV-104330',
      customerId: customer.customerId,
      state: 'COMPLETE',
      deliveryStates: ['DELIVERED'],
      placedAt: world.timeIn(-72 * HOUR),
      changedAt: world.timeIn(-48 * HOUR),
      items: ordered(world, {
        'phone-with-radio-and-torch--phone-centre': 3,
        'fast-charger-with-cable--phone-centre': 1,
        'steam-iron--kasozi': 1,
        'sugar-1-kg--kasozi': 2,
        'claw-hammer--bukoto-hardware': 1,
        'tray-of-30-eggs--nakasero-fresh': 1,
      }),
    });
    ordersIn(world).push(bought);
    const { id: orderId } = bought;
    // Line ids are put together by hand from order and shop: order `x` gives `x-phone-centre`, and
    // an item of it `x-phone-centre-1`. They must match the ids in the order. The cast is there
    // because `map` does not keep the number of elements in its type.
    const [phones, kasozi, eggs] = ['phone-centre', 'kasozi', 'nakasero-fresh'].map((shop) => `${orderId}-${shop}`) as [
      string,
      string,
      string,
    ];
    // Changes the travel record in place, so its other fields keep their values.
    Object.assign(travelOf(world, orderId), { fromCity: 'Gulu', isSplit: true });
    itemReturnsIn(world).push(
      itemReturn({ orderId, itemId: `${phones}-1`, refund: 62_000, requestedAt: world.timeIn(-HOUR) }),
      itemReturn({ orderId, itemId: `${kasozi}-1`, refund: 85_000, state: 'MERCHANT_APPROVED_PAYBACK' }),
    );
    // The same line has a dispute below, so it shows a rejected refund and a dispute together.
    refundsIn(world).push(refund({ orderId, lineId: eggs, amount: 15_000, status: 'REJECTED' }));
    const openedAt = world.timeIn(-5 * HOUR);
    disputesIn(world).push(
      dispute({ orderId, lineId: eggs, type: 'DAMAGED_ITEM', openedAt }),
      dispute({ orderId, lineId: phones, type: 'DEFECTIVE', openedAt }),
    );
  },
};
