/*
 * Shows OrderPrivacy0155 for two situations of an order: on its way with delivery partners, and
 * cancelled by a shop. Each sample passes only the answer for its own situation, under a key that
 * ends in the order id.
 */
import { OrderPrivacy0155 } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const MUSA = { display_name: 'Musa L.', vehicle_type: 'Motorcycle', vehicle_identifier: 'UFA 412K' };

/**
 * Both deliveries have the same partner. Only the first adds a phone number and an available
 * contact, so the two entries show the difference between them.
 */
const PARTNERS = {
  deliveries: [
    { delivery_id: 'a', current_partner: { ...MUSA, phone_number: '+256752104417' }, contact: { available: true } },
    { delivery_id: 'b', current_partner: MUSA, contact: { available: false } },
  ],
  note: 'Each delivery may have a partner of its own.',
};

/**
 * Amounts are strings without separators. The alternatives lie on both sides of the refund of
 * 85000: one costs 3000 more, the other 500 less and has a long name.
 */
const CANCELLED = {
  cancellations: [
    {
      merchant_cancellation_id: 'a',
      reason: 'The steam iron is out of stock',
      effective_at: '2026-07-01T09:00:00Z',
      refunds: [{ amount: '85000', status: 'PROCESSING' }],
      refund_note: 'The money goes to the account that paid.',
      alternatives: [
        { merchant_name: 'Kisenyi Phone Centre', price: '88000' },
        { merchant_name: 'Namugongo Road Household Goods and General Merchandise', price: '84500' },
      ],
    },
  ],
  note: 'Prices may change until you order.',
};

/**
 * Both samples use the order id o, so the keys of the answers must change along with it.
 */
export const Page = () => (
  <>
    <OrderPaymentSample name="On the way" orderId="o" summary={null} answers={{ 'delivery-partner o': PARTNERS }}>
      <OrderPrivacy0155 orderId="o" />
    </OrderPaymentSample>
    <OrderPaymentSample
      name="Cancelled by a shop"
      orderId="o"
      summary={null}
      answers={{ 'merchant-cancellations o': CANCELLED }}
    >
      <OrderPrivacy0155 orderId="o" />
    </OrderPaymentSample>
  </>
);
