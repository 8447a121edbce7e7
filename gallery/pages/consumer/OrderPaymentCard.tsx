/*
 * Shows the FoodPayment card once for each payment state listed in STATES. Page turns each entry
 * into an OrderPaymentSample, which gets the summary, the fixed list of card brands and the
 * optional own flag, and puts the card inside it. Nothing here keeps state, so a new case needs
 * only a new entry.
 */
import { attempt, FoodPayment, PENDING } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const CARD_BRANDS = { 'food-payment-card-brands': ['VISA', 'MASTERCARD'] };
const LINK = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2026-07-02T09:00:00Z' };

/**
 * Fields written after ...PENDING win over its own, so the third state is PENDING plus a link and
 * a free choice of method. A null summary stands for one still being read, while {} adds nothing
 * special.
 */
const STATES: [name: string, summary: Parameters<typeof OrderPaymentSample>[0]['summary'], own?: boolean][] = [
  ['Not paid yet', {}],
  ['Waiting for the approval', PENDING],
  ['Waiting, and another way may be chosen', { ...PENDING, can_change_method: true, payment_request: LINK }],
  [
    'The last payment failed',
    { status: 'FAILED', message: 'The last payment did not go through. No money was taken.', payment_request: LINK },
  ],
  ['Takes no payment', { can_pay: false, blocked_reason: 'ORDER_NOT_PAYABLE', message: 'This order was cancelled.' }],
  ['Paid', { paid: true, can_pay: false, attempts: [attempt({ status: 'SUCCEEDED' })] }],
  ['Being read', null],
  ['A customer who shops alone', {}, true],
  ['The same with a card payment that waits', { ...PENDING, attempts: [attempt({ provider: 'CARD' })] }, true],
];

export function Page() {
  // The index gives each state its own order id, such as card-0 for the first, and the sample and
  // its card must get the same one. The name is the React key, so names must differ.
  return STATES.map(([name, summary, own], index) => (
    <OrderPaymentSample
      key={name}
      name={name}
      orderId={`card-${index}`}
      summary={summary}
      answers={CARD_BRANDS}
      own={own}
    >
      <FoodPayment orderId={`card-${index}`} foodOrder={false} onTrack={() => undefined} />
    </OrderPaymentSample>
  ));
}
