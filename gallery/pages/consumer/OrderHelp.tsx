/*
 * Shows the help section of an order with full, empty and partial data, and the list of secure
 * places. One set of answers, built in Page, serves the first and the last sample. The deliveries
 * are tied to it through their ids, which end the keys of the eligibility answers.
 */
import { OrderHelp0157, SecureLocations0157 } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const LONG_NAME = 'Namugongo Road Household Goods and General Merchandise';

const OFFERS = [
  { offer_id: 'a', merchant: 'Owino Traders', price: '88000', from_your_city: true },
  { offer_id: 'b', merchant: LONG_NAME, price: '84500', from_your_city: false },
];

/**
 * The resolved request has a message, a resolution and a new latest time; the one in progress has
 * none of these, so both the full and the sparse form are shown.
 */
const REQUESTS = [
  {
    request_id: 'a',
    type: 'DELIVERY_DELAY',
    status: 'RESOLVED',
    handled_by: 'Marevo Delivery Team',
    created_at: '2026-07-01T09:00:00Z',
    message: 'I leave the house at two.',
    resolution: 'The Delivery Partner comes in the evening.',
    eta_change: { latest: '2026-07-01T16:00:00Z' },
  },
  {
    request_id: 'b',
    type: 'PUDO_COLLECTION_HELP',
    status: 'IN_PROGRESS',
    handled_by: 'Marevo Delivery Team',
    created_at: '2026-07-01T10:30:00Z',
  },
];

/**
 * The type of each location has to be one of the types listed above it. Concierge is offered as a
 * type but used by no location.
 */
const PLACES = {
  note: 'Marevo checks a new place before parcels are left there.',
  types: [
    { type: 'RECEPTION', label: 'Reception' },
    { type: 'CONCIERGE', label: 'Concierge' },
    { type: 'SECURITY_DESK', label: 'Security desk' },
  ],
  locations: [
    { location_id: 'a', name: 'Office reception', type: 'RECEPTION', status: 'ACTIVE' },
    { location_id: 'b', name: 'Guards at the blue gate', type: 'SECURITY_DESK', status: 'PENDING_APPROVAL' },
  ],
};

export function Page() {
  const answers = {
    'alt-offers o': { offers: OFFERS },
    'assist o': { requests: REQUESTS },
    'secure-locs': PLACES,
    'secure-elig yes': { eligible: true },
    'secure-elig no': { eligible: false, message: 'This parcel is too large to be left with somebody else.' },
  };
  // The ids pick the eligibility answers: yes leads to 'secure-elig yes', and no to the refusal
  // with its message. A renamed id would be left without an answer.
  const deliveries = [
    { id: 'yes', label: 'Kasozi General Store' },
    { id: 'no', label: LONG_NAME },
  ];
  // The second sample passes no answers at all. The third answers for the delivery yes alone, so
  // neither the list of places nor the delivery no has an answer there.
  return (
    <>
      <OrderPaymentSample name="Offers, deliveries and requests" orderId="o" summary={null} answers={answers}>
        <OrderHelp0157 orderId="o" deliveries={deliveries} />
      </OrderPaymentSample>
      <OrderPaymentSample name="Nothing asked yet" orderId="o" summary={null}>
        <OrderHelp0157 orderId="o" deliveries={[]} />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="No approved place"
        orderId="o"
        summary={null}
        answers={{ 'secure-elig yes': { eligible: true } }}
      >
        <OrderHelp0157 orderId="o" deliveries={deliveries} foodOrder />
      </OrderPaymentSample>
      <OrderPaymentSample name="Safe places" orderId="o" summary={null} answers={answers}>
        <SecureLocations0157 />
      </OrderPaymentSample>
    </>
  );
}
