import { agentCustomersIn } from '../records/agentCustomer';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { activeAgent } from '../services/agency';
import { paymentForAgents } from '../services/agentOrders';
import { closeAssistance, liveAssistance, openAssistance } from '../services/assistance';
import { instalmentsOf } from '../services/money/instalmentsOf';
import { pageOf } from '../services/pageOf';
import { asSent } from '../services/shopping/destinations';
import { ordersToday } from '../services/shopping/ordersToday';

const PURCHASES_PAGE = 3;

const customerOf = ({ world, params }: Call, { account }: SignedIn) =>
  liveAssistance(world, account, params.context ?? '').customer_id;

/** The agent's right to act for one customer, and what it lets the agent see. */
export const family: Family = {
  base: '/agents/assistance',
  signedIn: {
    'PUT /:tab': (call, who) => {
      const { world, params, body } = call;
      const agent = activeAgent(call, who);
      const customer = agentCustomersIn(world).find(
        ({ agentId, reference }) => agentId === agent.id && reference === body.customerReference,
      );
      if (!customer) throw new Refusal(404, 'This customer is not in your list.');
      const context = { membership_id: agent.id, customer_id: customer.customerId };
      return openAssistance(world, who.account, { tab: params.tab ?? '', ...context });
    },
    'DELETE /:tab': ({ world, params }, { account }) => closeAssistance(world, account, params.tab ?? ''),

    'GET /:context/orders': (call, who) => {
      const customerId = customerOf(call, who);
      return ordersToday(call.world)
        .filter((order) => order.customerId === customerId)
        .sort((one, other) => Date.parse(other.placedAt) - Date.parse(one.placedAt))
        .map((order) => ({
          order_id: order.id,
          order_number: order.number,
          state: asSent(call.world, order).state,
          paymentIntents: [{ state: paymentForAgents(call.world, order) }],
        }));
    },
    'GET /:context/instalments': (call, who) => {
      const purchases = instalmentsOf(call.world, customerOf(call, who));
      const after = call.query.after;
      const { page, next } = pageOf(purchases, { after, size: PURCHASES_PAGE, key: ({ id }) => id });
      return {
        purchases: page.map(({ id, status, total, paid, remaining, deadline }) => ({
          ...{ id, status, total, paid, remaining, deadline },
        })),
        next,
      };
    },
  },
};
