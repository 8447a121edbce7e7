import { ordersIn } from '../records/order';
import { refundsIn } from '../records/refund';
import { suspiciousReportsIn } from '../records/suspiciousReport';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { stateOf } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { salesIn } from '../services/shopping/marketplace';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';
import { refundNote } from '../services/shopping/refundNote';

const ON_THE_WAY = ['RIDER_ASSIGNED', 'PICKED_UP', 'OUT_FOR_DELIVERY'];
const CANCELLED_BY_SHOP = ['MERCHANT_REJECTED', 'ITEM_UNAVAILABLE'];

const PARTNERS = [
  ['Musa L.', 'UFA 412K', '+256752104417'],
  ['Prossy N.', 'UFC 087B', '+256704338215'],
];

const STATEMENTS = {
  controls: ['Your data travels encrypted.', 'Staff see only what their work needs.'],
  address_access: [
    'The Delivery Partner, from the pickup to the handover.',
    'A shop that brings your order itself.',
    'Agents who have you in their list of customers.',
    'Marevo staff, where their work needs it.',
  ],
  assistant_conversations: {
    shared_with: 'Your questions go to the assistant without your name.',
    staff_access: 'Staff open a conversation only when you ask for help.',
    retention: 'Conversations are deleted after 90 days.',
    opened_by_staff: [{ role: 'SUPPORT', purpose: 'REFUND QUESTION', at: '2026-05-02T08:30:00.000Z' }],
  },
  never_asks_for: ['Your Mobile Money PIN.', 'Money sent to a phone number.'],
};

/** Customers who do not want to see the phone numbers of delivery partners. */
const hiddenPhonesIn = stateOf(() => new Set<string>());

const SCAM = /\bpin\b|password|send money|won|prize/i;

/** Who delivers an order, who sees the customer's data, and whether a message comes from Marevo. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /orders/:order/delivery-partner': (call, customer) => {
      const order = orderOf(call, customer);
      const hidesPhones = hiddenPhonesIn(call.world).has(customer.customerId);
      const partnerFor = (delivery: number) => {
        const [display_name, vehicle_identifier, phone] = PARTNERS[delivery % PARTNERS.length] ?? [];
        const phone_number = hidesPhones ? undefined : phone;
        return { display_name, vehicle_type: order.vehicle ?? 'Motorcycle', vehicle_identifier, phone_number };
      };
      return {
        deliveries: shopParts(order).map(({ groupId, order: { state, isBroughtByShop } }, index) => {
          const isCarried = ON_THE_WAY.includes(state) && !isBroughtByShop;
          return {
            delivery_id: groupId,
            current_partner: isCarried ? partnerFor(index) : null,
            contact: { available: isCarried },
          };
        }),
        note: 'Each delivery may have a partner of its own.',
      };
    },
    'GET /orders/:order/merchant-cancellations': ({ world, ...call }, customer) => {
      const cancelled = shopParts(orderOf({ world, ...call }, customer)).filter(({ order }) =>
        CANCELLED_BY_SHOP.includes(order.state),
      );
      return {
        cancellations: cancelled.map(({ lineId, items, order }) => ({
          merchant_cancellation_id: `cancelled-${lineId}`,
          reason: `${items.map(({ name }) => name).join(', ')}: out of stock`,
          effective_at: order.changedAt ?? order.placedAt,
          refunds: refundsIn(world)
            .filter((one) => one.lineId === lineId)
            .map(({ amount, status }) => ({ amount: String(amount), status })),
          refund_note: refundNote(order, 'The money goes to the account that paid.'),
          alternatives: salesIn(world)
            .filter(({ product, offer }) =>
              items.some(({ productId, offerId }) => product.id === productId && offer.id !== offerId),
            )
            .map(({ shop, offer }) => ({ merchant_name: shop.name, price: String(offer.price) })),
        })),
        note: cancelled.length > 0 ? 'Prices may change until you order.' : null,
      };
    },

    'GET /privacy-security': () => STATEMENTS,
    'GET /privacy-settings': ({ world }, { customerId }) => ({
      show_delivery_partner_phone: !hiddenPhonesIn(world).has(customerId),
      note: 'Your own number is never shared.',
    }),
    'PUT /privacy-settings': ({ world, body }, { customerId }) => {
      const isShown = body.showDeliveryPartnerPhone === true;
      if (isShown) hiddenPhonesIn(world).delete(customerId);
      else hiddenPhonesIn(world).add(customerId);
      return { show_delivery_partner_phone: isShown, note: 'Your own number is never shared.' };
    },

    'POST /communications/verify': ({ world, body }, { customerId }) => {
      const content = text(body.content);
      if (!content) throw new Refusal(400, 'Paste the message first.');
      if (SCAM.test(content)) {
        return { verdict: 'UNSAFE', message: 'Marevo never asks for this. Do not answer, and send no money.' };
      }
      const order = ordersIn(world).find((one) => one.customerId === customerId && content.includes(one.number));
      if (!order) return { verdict: 'NOT_VERIFIED', message: 'We find no such message from Marevo.' };
      return {
        verdict: 'VERIFIED',
        message: 'Marevo sent you this message.',
        referenced_order: { order_number: order.number, note: 'This is an order of yours.' },
      };
    },
    'GET /suspicious-communications': ({ world }, { customerId }) => ({
      reports: suspiciousReportsIn(world).get(customerId) ?? [],
    }),
    'POST /suspicious-communications': ({ world, body }, { customerId }) => {
      const [content, id] = [text(body.content), text(body.clientRequestId)];
      if (!content || !id) throw new Refusal(400, 'Paste the message first.');
      const known = suspiciousReportsIn(world).get(customerId) ?? [];
      if (!known.some((one) => one.report_id === id)) {
        const report = { report_id: id, reported_at: world.timeIn(0), status: 'UNDER_REVIEW' };
        suspiciousReportsIn(world).set(customerId, [report, ...known]);
      }
      return { message: 'Thank you. Our safety team looks into it.' };
    },
  }),
};
