/*
 * Checks when the card asks the page to scroll to "Pay". A fake page context records the requests,
 * and a changeable summary plays the server, going from unpaid to pending to failed.
 */
import { PageScrollContext } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPart, press } from '../../testing/openScreen';
import { PENDING, paymentSummary } from '../testing/paymentSummary';
import { FoodPayment } from './FoodPayment';

const AT = '/consumer/orders/order-1/payment';

afterEach(() => jest.useRealTimers());

it('brings "Pay" into view before a choice, which would move it under the finger, but not after a failed payment', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  let summary = paymentSummary();
  const show = jest.fn(() => () => undefined);
  const page = { watch: () => () => undefined, now: () => 0, goTo: () => undefined, show };
  await openPart(
    <PageScrollContext value={page}>
      <FoodPayment orderId="order-1" onTrack={() => undefined} />
    </PageScrollContext>,
    {
      [`GET ${AT}`]: () => summary,
      [`POST ${AT}/attempts`]: () => {
        // Paying makes the next GET answer with a pending payment.
        summary = { ...summary, ...PENDING };
        return {};
      },
    },
  );
  // Counts only the requests caused by this one layout event, as earlier calls are cleared first.
  // The event goes to the button's grandparent.
  const scrolls = () => {
    show.mockClear();
    const around = screen.getByRole('button', { name: 'Pay UGX 95,000' }).parent?.parent;
    if (around) fireEvent(around, 'layout', { nativeEvent: { layout: { width: 320 } } });
    return show.mock.calls.length;
  };
  expect(scrolls()).toBe(1);
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  summary = paymentSummary({ status: 'FAILED' });
  // The failed summary reaches the card only with another GET, so the clock moves on.
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(scrolls()).toBe(0);
});
