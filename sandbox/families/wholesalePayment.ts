import { agentCustomersIn } from '../records/agentCustomer';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { networksFor } from '../services/money/networks';
import { phoneNumber } from '../services/phoneNumber';
import { requireApproval } from '../services/wholesale/approvals';
import { buyerRoutes } from '../services/wholesale/buyerRoutes';
import { changeOrder, orderFor, orderTotal, requireState, requireVersion } from '../services/wholesale/orders';
import { cardPage, isPending, PAYMENT_LIMIT } from '../services/wholesale/orderView';

/** Agents buy for customers of their list, who pay with their own phone. */
const phoneOf = (world: World, businessId: string) =>
  agentCustomersIn(world).find(({ customerId }) => customerId === businessId)?.phone;

/** Paying a purchase order. A lever decides what becomes of the payment. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /payment-methods/available': ({ world }, { businessId }) => ({
      available: [{ method: 'MOBILE_MONEY' }, { method: 'CARD' }],
      providers: networksFor(phoneOf(world, businessId)).map((provider) => ({ provider })),
      card_brands: [{ brand: 'VISA' }, { brand: 'MASTERCARD' }],
    }),

    'POST /purchase-orders/:id/pay': ({ world, params, body }, buyer) => {
      const order = orderFor(world, buyer.businessId, params.id);
      requireState(order, 'AWAITING_PAYMENT');
      if (isPending(order)) throw new Refusal(409, 'A payment is on its way. Check it first.');
      requireVersion(order, body.expected_version);
      const total = orderTotal(world, order);
      if (total !== body.expected_total) throw new Refusal(409, 'The total has changed. Check the order again.');
      requireApproval(world, order, buyer);
      const provider = text(body.provider);
      if (provider !== 'CARD' && Number(total) > PAYMENT_LIMIT) throw new Refusal(422, 'Pay this total by card.');
      if (text(body.msisdn)) phoneNumber(text(body.msisdn), 'msisdn');
      changeOrder(world, order, 'PAYMENT_STARTED', { payment: { state: 'PROVIDER_REQUEST_SENT', provider } });
      return { state: 'PROVIDER_REQUEST_SENT', checkout_url: cardPage(order) };
    },

    'POST /purchase-orders/:id/payment-status': ({ world, params }, { businessId }) => ({
      state: orderFor(world, businessId, params.id).payment?.state ?? null,
    }),
  }),
};
