/*
 * Tests the instalment preview within the whole PurchaseOrder screen, with server answers kept in
 * a table from call to reply. One test covers an agent, who gets a refusal without any request,
 * the other a member of the business, who gets the terms after a first failure.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { purchaseOrder } from '../../testing/purchaseOrder';

const PREVIEW = 'GET /instalments/wholesale-preview/po1';

const shows = (text: string) => screen.queryByText(text) !== null;

// The online state lives outside the screen, so a test that ends offline would otherwise affect
// the next one.
afterEach(() => act(() => setOnline(true)));

it('ends for an agent without a call, and stays open while the order is read again', async () => {
  const { sent } = await openScreen('PurchaseOrder', { id: 'po1' }, { 'GET /purchase-orders/po1': purchaseOrder() });
  await press('See Pay bit by bit option');
  await press('Check again');
  expect(shows('Pay bit by bit is not available for this order.')).toBe(true);
  // "Check again" was pressed as well, so this also covers the repeated read.
  expect(sent.filter(({ call }) => call.includes('instalments'))).toEqual([]);

  await press('Check order status');
  act(() => setOnline(false));
  expect(shows('Connect to check payment options.')).toBe(true);
  act(() => setOnline(true));
  await settle();
  expect(shows('Pay bit by bit is not available for this order.')).toBe(true);
});

it('shows members of the business the terms, once the server names them', async () => {
  const answers: Answers = {
    'GET /me': {
      merchantId: 'm1',
      permissions: ['purchasing.pay'],
      capabilities: { merchantId: 'm1', features: ['procurement.view'] },
    },
    'GET /purchase-orders/po1': purchaseOrder(),
    [PREVIEW]: refusal(503, 'Busy.'),
  };
  const { calls } = await openScreen('PurchaseOrder', { id: 'po1' }, answers, { assisted: false });
  // Opening the order must not ask for terms; the tap does.
  expect(calls(PREVIEW)).toHaveLength(0);
  await press('See Pay bit by bit option');
  expect(shows('Busy.')).toBe(false);
  // The table is changed in place, so the next read finds terms where it found the refusal.
  answers[PREVIEW] = { groups: [{ total: '448000.00', initialMinimum: '134400.50', completionDays: 60 }] };
  await press('Check again');
  // Whole amounts lose their decimals, but 134400.50 must keep them: a rounded first payment would
  // be wrong.
  for (const text of ['Goods: UGX 448,000', 'First payment: UGX 134,400.50', 'Finish in 60 days']) {
    expect(shows(text)).toBe(true);
  }
});
