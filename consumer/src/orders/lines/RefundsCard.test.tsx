import { screen } from '@testing-library/react-native';
import { openScreen, press } from '../../testing/openScreen';

const AT = '/consumer/orders/o1';

it('names the shop of a cancellation, also of a refused one, and none whose goods still come at the price of the delivery', async () => {
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' };
  const line = (name: string, line_state: string, line_subtotal: string) => ({
    ...{ order_line_id: name, merchant_id: name, merchant: { business_name: name }, line_state, line_subtotal },
    fulfillmentGroup: { type: 'DELIVERY', state: 'UNASSIGNED' },
  });
  const lines = [
    line('Jinja Farm', 'CUSTOMER_CANCELLED', '11000'),
    line('Owino Traders', 'NEW', '12000'),
    line('Kasozi Stores', 'NEW', '13000'),
  ];
  const refunds = [
    { refund_id: 'r1', amount: '11000', refund_status: 'COMPLETED', refund_status_text: 'Sent' },
    { refund_id: 'r2', amount: '12000', refund_status: 'COMPLETED', refund_status_text: 'Sent' },
    { refund_id: 'r3', amount: '13000', refund_status: 'REJECTED', refund_status_text: 'Not approved' },
  ];
  const sent = (amount: string) => ({ status: 'POSTED', payout_status: 'PAID', amount });
  await openScreen(
    'OrderDetail',
    { orderId: 'o1' },
    {
      [`GET ${AT}`]: { order, lines, payment: { state: 'PAID' }, delivery: { total: '17000' } },
      [`GET ${AT}/refund-decisions`]: { refunds },
      'GET /consumer/refunds/r1/status': sent('11000'),
      'GET /consumer/refunds/r2/status': sent('12000'),
      'GET /consumer/refunds/r3/status': { status: 'REJECTED', amount: '13000' },
    },
  );
  screen.getByText(/· UGX 11,000 · Jinja Farm$/);
  screen.getByText(/· UGX 12,000$/);
  screen.getByText('Refund not approved · UGX 13,000 · Kasozi Stores');
  // The same refunds once more, with their reasons.
  await press('More order details');
  screen.getByText('UGX 11,000 · Sent · Jinja Farm');
  screen.getByText('UGX 12,000 · Sent');
  screen.getByText('UGX 13,000 · Not approved · Kasozi Stores');
});

it.each([
  ['everything was cancelled', 'CANCELLED', '11000', true],
  ['the cancelled goods cost as much', 'CANCELLED', '17000', false],
  ['the money may be for something that was sent back', 'CUSTOMER_CONFIRMED', '20000', false],
  ['the money may be for something that came broken', 'RESOLVED_REFUND', '20000', false],
])(
  'takes money for that of the delivery only where nothing else can cost as much: %s',
  async (_, state, price, isTold) => {
    const order = { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' };
    const line = { order_line_id: 'l1', merchant_id: 'm1', line_state: state, line_subtotal: price };
    await openScreen(
      'OrderDetail',
      { orderId: 'o1' },
      {
        [`GET ${AT}`]: { order, lines: [line], payment: { state: 'PAID' }, delivery: { total: '17000' } },
        [`GET ${AT}/refund-decisions`]: { refunds: [{ refund_id: 'r1', amount: '17000', refund_status: 'COMPLETED' }] },
        'GET /consumer/refunds/r1/status': { status: 'POSTED', payout_status: 'PAID', amount: '17000' },
      },
    );
    screen.getByText(isTold ? /· UGX 17,000 · Delivery$/ : /· UGX 17,000$/);
  },
);
