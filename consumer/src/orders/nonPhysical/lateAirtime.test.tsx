import { act, screen } from '@testing-library/react-native';
import { openPart, settle } from '../../testing/openScreen';
import { BeforePaying } from '../BeforePaying';

const AIRTIME = {
  order: { state: 'NEW', created_at: '' },
  lines: [{ order_line_id: 'l1', line_state: 'NEW', line_subtotal: '10000' }],
  purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1 }],
};

afterEach(() => jest.useRealTimers());

it.each([
  ['shows 3 s later', 3000, 0],
  ['never shows', Number.POSITIVE_INFINITY, 1],
])('has nobody order again for a PIN while the order of airtime may still show: it %s', async (_, lateByMs, times) => {
  jest.useFakeTimers({ advanceTimers: true });
  const showsAt = Date.now() + lateByMs;
  const isShown = () => Date.now() >= showsAt;
  await openPart(<BeforePaying orderId="air" isFood={false} />, {
    'GET /consumer/orders/air': () => (isShown() ? AIRTIME : null),
    'GET /consumer/orders/air/non-physical': () => ({
      paid: false,
      items: isShown() ? [{ id: 'i1', kind: 'DIGITAL' }] : [],
    }),
  });
  const advice = () => screen.queryAllByText(/order the same again instead of paying/);
  await act(() => jest.advanceTimersByTimeAsync(2500));
  expect(advice()).toHaveLength(0);
  await act(() => jest.advanceTimersByTimeAsync(3500));
  await settle();
  expect(advice()).toHaveLength(times);
});

it('says at once of goods that their PIN is lost', async () => {
  const rice = { ...AIRTIME, lines: [{ ...AIRTIME.lines[0], fulfillmentGroup: {} }] };
  await openPart(<BeforePaying orderId="rice" isFood={false} />, {
    'GET /consumer/orders/rice': rice,
    'GET /consumer/orders/rice/non-physical': () => new Promise(() => undefined),
  });
  screen.getByText(/order the same again instead of paying/);
});
