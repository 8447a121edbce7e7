/*
 * Shows the sections of an order that deal with prices, pickup, extras, prescriptions and reviews.
 * Each section stands in its own OrderPaymentSample, which receives the prepared data as answers
 * under a text key. The data are constants built at module load, partly by small factories that
 * merge overrides into defaults. The page keeps no state.
 */
import {
  OrderExtrasSection,
  OrderPricingSection,
  OrderReviews,
  PrescriptionPhotos,
  PudoPickupSection,
} from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const LONG_NAME = 'Phone with Radio, Torch and a Battery for a Whole Week of Calls';

/**
 * Each line gets its position as both ids, so the first line is '0'. The promotion amount repeats
 * the discount of that line: 10 % of 2 × 22500 is 4500. Change the two together.
 */
const PRICING = {
  items: [
    { quantity: 2, name: 'Super Rice', variant: '5 kg', unit_price: '22500', promo_discount: '4500' },
    { quantity: 1, name: LONG_NAME, unit_price: '85000', promo_discount: '0', authenticity_report: 'IN_REVIEW' },
    { quantity: 1, name: 'Chicken with Rice', unit_price: '18000', promo_discount: '0', prepared_food: true },
  ].map((line, index) => ({ order_line_id: String(index), merchant_product_id: String(index), ...line })),
  promotions: [{ code: 'KARIBU', discount_amount: '4500', released: true }],
  taxes: [{ tax_type: 'VAT', rate_percent: 18, included_in_price: true, tax_amount: '6864' }],
  note: 'Prices include taxes.',
};

const pickup = (stationId: string, fields: object) => ({ stationId, state: 'READY', freeDays: 7, ...fields });
/**
 * The days remaining are typed in and not derived from the deadline: the second pickup says 3
 * although its deadline lies in 2099. The first has neither field, and the last replaces the
 * default state READY.
 */
const PICKUPS = [
  pickup('way', {}),
  pickup('waits', { deadline: '2099-07-02T09:00:00Z', daysRemaining: 3 }),
  pickup('back', { deadline: '2026-07-02T09:00:00Z', daysRemaining: 0 }),
  pickup('done', { state: 'COLLECTED' }),
];

const GIFT = {
  order_number: 'MRV-104231',
  gift: {
    recipient_name: 'Charles Okot',
    recipient_phone: '0701 556 201',
    message: 'Happy birthday!',
    sender_name: 'Amina',
    delivery_instructions: 'Behind the bus park',
  },
};
/**
 * Points carry their sign: what is earned is positive, what is redeemed negative.
 */
const POINTS = {
  status: 'ACTIVE',
  message: 'Points are added when you have your order.',
  entries: [
    { points: 45, type: 'EARNED', description: 'For this order' },
    { points: -200, type: 'REDEEMED', description: 'Used at checkout' },
  ],
};
/**
 * The merge is shallow: passing `previous` or `current` in the overrides would replace that whole
 * object, not one field of it.
 */
const item = (key: string, name: string, more: object = {}) => ({
  key,
  can_add: true,
  price_changed: false,
  previous: { quantity: 2, name, merchant: 'Kasozi General Store', unit_price: '22500' },
  current: { unit_price: '24000' },
  ...more,
});
/**
 * The summary and the message are written by hand. They must agree with the items: a and b can be
 * added, c cannot, which makes 2 of 3.
 */
const REORDER = {
  message: '2 of 3 items can be bought again.',
  summary: { available: 2 },
  items: [
    item('a', 'Super Rice', { price_changed: true }),
    item('b', LONG_NAME),
    item('c', 'Sugar', { can_add: false, message: 'The store has too few of it now.' }),
  ],
};

/**
 * The first line has null for a review, so it stands for goods not yet reviewed, and it also
 * carries the long name to test wrapping. The other two have a review in different states.
 */
const REVIEWABLES = [null, { rating: 4, status: 'VISIBLE' }, { rating: 2, status: 'IN_REVIEW' }].map(
  (review, index) => ({
    order_line_id: String(index),
    merchant_product_id: String(index),
    name: index === 0 ? LONG_NAME : 'Super Rice',
    review,
  }),
);

const nothing = () => undefined;

/**
 * The last part of each answer key repeats the orderId of its sample, so change the two together.
 */
export function Page() {
  return (
    <>
      <OrderPaymentSample name="What was bought" orderId="o" summary={null} answers={{ 'order-pricing o': PRICING }}>
        <OrderPricingSection orderId="o" />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="At pickup points"
        orderId="o"
        summary={null}
        answers={{ 'order-pickup o': { pickups: PICKUPS } }}
      >
        <PudoPickupSection orderId="o" />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="Number, gift, points and buying again"
        orderId="o"
        summary={null}
        answers={{ 'order-gift o': GIFT, 'order-rewards o': POINTS, 'reorder o': REORDER }}
      >
        <OrderExtrasSection orderId="o" onOpenCart={nothing} />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="May go with a prescription"
        orderId="o"
        summary={null}
        answers={{ 'prescription-needed o': { needed: true } }}
      >
        <PrescriptionPhotos orderId="o" />
      </OrderPaymentSample>
      <OrderPaymentSample name="Received" orderId="o" summary={null} answers={{ 'reviewables o': REVIEWABLES }}>
        <OrderReviews orderId="o" />
      </OrderPaymentSample>
    </>
  );
}
