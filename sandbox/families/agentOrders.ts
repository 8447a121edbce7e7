import type { Order } from '../records/order';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { stateOf } from '../server/World';
import { activeAgent } from '../services/agency';
import { ordersOfAgent, paymentForAgents, REWARD, refundsForAgents } from '../services/agentOrders';
import { isCollectedAtShop } from '../services/shopping/isCollectedAtShop';

/** The phones that want order alerts: push token and account. */
const alertDevicesIn = stateOf(() => new Map<string, string>());

const newsAt = ({ changedAt, placedAt }: Order) => Date.parse(changedAt ?? placedAt);

/** Puts the orders first that changed last. */
const byNews = <Row extends { order: Order }>(rows: Row[]) =>
  rows.sort((one, other) => newsAt(other.order) - newsAt(one.order));

/** The orders that an agent follows for the customers, and what they may bring. */
export const family: Family = {
  base: '/agents',
  signedIn: {
    'GET /order-updates': (call, who) =>
      byNews(ordersOfAgent(call.world, activeAgent(call, who))).map(({ order, customer }) => ({
        order_id: order.id,
        customer_name: customer.name,
        order_number: order.number,
        latest_notice: order.changedAt && { created_at: order.changedAt },
        payment: paymentForAgents(call.world, order),
        pudo_ready: order.collectable && !isCollectedAtShop(order),
        state: order.state,
        delivery_states: order.deliveryStates,
        refund_states: refundsForAgents(call.world, order),
        phone: customer.phone,
      })),
    'GET /earnings': (call, who) => {
      const paid = ordersOfAgent(call.world, activeAgent(call, who)).filter(({ order }) => order.payment === 'PAID');
      return {
        policyStatus: 'REVIEW_REQUIRED',
        estimate: paid.length > 0 ? String(paid.length * REWARD) : null,
        overlapCount: 0,
        reviewCount: paid.length,
        lastChecked: call.world.timeIn(0),
      };
    },
    'POST /order-alert-device': ({ world, body }, { account }) => {
      const token = text(body.token);
      if (!token) throw new Refusal(400, 'This phone sent no token.');
      alertDevicesIn(world).set(token, account.id);
    },
    'DELETE /order-alert-device': ({ world, body }, { account }) => {
      const devices = alertDevicesIn(world);
      if (devices.get(text(body.token)) === account.id) devices.delete(text(body.token));
    },
  },
};
