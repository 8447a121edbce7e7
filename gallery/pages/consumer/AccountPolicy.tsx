/*
 * Shows a customer's account status and policy notices from fixed answers. The sample frame
 * receives the answers under their names, and the component inside it gets no props of its own.
 */
import { AccountPolicy0157 } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

/**
 * `more` is spread last, so it can replace a default as well as add fields: notice 'a' turns
 * `appeal_allowed` to true, and 'c' sets `in_force` to false.
 */
const notice = (violation_id: string, more: object) => ({
  violation_id,
  action_text: 'You cannot write reviews',
  in_force: true,
  rule: 'Honest reviews',
  message: 'Two reviews were about things that you had not bought.',
  effective_at: '2026-07-01T09:00:00Z',
  appeal_allowed: false,
  ...more,
});

/**
 * The three notices differ in their appeal: allowed, under review, accepted.
 */
const ANSWERS = {
  'account-status': {
    features: [
      { feature: 'ORDERS', label: 'Orders', status: 'AVAILABLE' },
      {
        feature: 'REVIEWS',
        label: 'Reviews',
        status: 'RESTRICTED',
        until: '2026-08-01T09:00:00Z',
        message: 'See below',
      },
    ],
  },
  'policy-notices': {
    notices: [
      notice('a', { appeal_allowed: true, expires_at: '2026-08-01T09:00:00Z' }),
      notice('b', { appeal: { status: 'UNDER_REVIEW' } }),
      notice('c', {
        action_text: 'You could not order from restaurants that you had refused to pay',
        in_force: false,
        appeal: { status: 'ACCEPTED', decision_reason: 'The restaurant had closed.' },
      }),
    ],
  },
};

export const Page = () => (
  <OrderPaymentSample name="Notices" orderId="o" summary={null} answers={ANSWERS}>
    <AccountPolicy0157 />
  </OrderPaymentSample>
);
