/*
 * Shows OrderPaymentDeliverySection first in the payment states of a personal sale, then once for
 * a food order on its way in two parcels. The entries of STATES differ in their payment summary,
 * while the last sample has a null summary and gets tracking and contact answers instead. Each
 * sample and the section inside it share one order id, and some answers are keyed by that id.
 */
import { attempt, OrderPaymentDeliverySection, PENDING } from '@marevo/consumer/parts';
import type { ComponentProps } from 'react';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const AT = '2026-07-01T09:00:00Z';
const LINK = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2026-07-02T09:00:00Z' };
/**
 * One failed attempt with its own id, number and reason. It is listed beside an expired attempt,
 * so that state has a history of two entries and an open link at once.
 */
const FAILED = attempt({
  attempt_id: 'a2',
  status: 'FAILED',
  paying_number: '0772 345 678',
  failure: { message: 'The payment was not approved on the phone.' },
});

const PARCEL = {
  parcel_id: 'p1',
  merchant: 'Kasozi General Store',
  label: 'Parcel 1',
  service: 'STANDARD',
  estimate: { earliest: AT, latest: '2026-07-01T11:00:00Z' },
  finished: false,
  delivery_partner_assigned: true,
  live_location: { available: true, updated_at: AT },
};
/**
 * The second parcel copies the first and then replaces its id, merchant, label and partner flag
 * and adds a note. The fields that it doesn't name, such as the estimate and the service, stay
 * those of PARCEL, so a change there reaches both parcels. The second timeline entry names a
 * merchant, the first none.
 */
const TRACKING = {
  arrives_separately: true,
  parcels: [
    PARCEL,
    {
      ...PARCEL,
      parcel_id: 'p2',
      merchant: 'Nakasero Fresh Fruit, Vegetables and Dairy',
      label: 'Parcel 2',
      note: 'The shop waits for fresh milk.',
      delivery_partner_assigned: false,
    },
  ],
  timeline: [
    { sequence: 1, at: AT, label: 'Order placed' },
    { sequence: 2, at: AT, label: 'On the way to you', merchant: 'Kasozi General Store' },
  ],
};
const CONTACT = {
  how: 'Your Delivery Partner writes to you in the chat of this order.',
  phone_calls: { reason: 'Phone numbers are not shared.' },
  delivery_partner_can_contact_you: true,
  attempts: [{ outcome: 'CUSTOMER_UNREACHABLE' }],
};

/**
 * The type of the summary is read from the props of OrderPaymentSample, so a change there shows up
 * here as a type error. When own is left out, the sample gets undefined.
 */
const STATES: [name: string, summary: ComponentProps<typeof OrderPaymentSample>['summary'], own?: boolean][] = [
  ['Not paid yet', {}],
  ['Being confirmed', PENDING],
  [
    'The last payment failed, and a link waits',
    { status: 'FAILED', attempts: [FAILED, attempt({ status: 'EXPIRED' })], payment_request: LINK },
  ],
  ['Paid', { paid: true, can_pay: false, attempts: [attempt({ status: 'SUCCEEDED' })] }],
  ['A customer who shops alone', {}, true],
];

export function Page() {
  return (
    <>
      {STATES.map(([name, summary, own], index) => {
        // One id per state, from section-0 to section-4. The sample written out below uses
        // section-way, which can't collide with these.
        const orderId = `section-${index}`;
        const answers = {
          'payment-card-brands': ['VISA', 'MASTERCARD'],
          'assisted-payment-networks': ['MTN', 'AIRTEL'],
        };
        return (
          <OrderPaymentSample key={name} name={name} orderId={orderId} summary={summary} answers={answers} own={own}>
            <OrderPaymentDeliverySection orderId={orderId} personalSale />
          </OrderPaymentSample>
        );
      })}
      <OrderPaymentSample
        name="On its way, from two merchants"
        orderId="section-way"
        summary={null}
        answers={{ 'order-tracking section-way': TRACKING, 'order-contact section-way': CONTACT }}
      >
        <OrderPaymentDeliverySection orderId="section-way" foodOrder />
      </OrderPaymentSample>
    </>
  );
}
