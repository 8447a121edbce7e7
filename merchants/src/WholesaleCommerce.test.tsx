/*
 * Tests how a wholesale session for a customer begins and ends: one at a time, left by the phone's
 * way back, and closed when its time is over. `onExit` is a mock, so leaving shows as a count of
 * calls. Each request is answered with 503, so the screens have to stand without data.
 */
import type { AssistedCommerceProps } from '@marevo/ui';
import { settle } from '@marevo/ui/testing';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { DeviceEventEmitter, View } from 'react-native';
import { isAssistedWholesale } from './api/clientSession';
import { WholesaleCommerce } from './WholesaleCommerce';

/**
 * Lasts a minute unless told otherwise. Each call makes its own `onExit`, which keeps the counts
 * of two sessions apart.
 */
const session = (id: string, lastsMs = 60_000): AssistedCommerceProps => ({
  context: { id, membership_id: 'm1', customer_id: id, expires_at: new Date(Date.now() + lastsMs).toISOString() },
  name: id,
  agentToken: 't1',
  apiBase: 'https://api.test',
  onExit: jest.fn(),
});

beforeEach(() => {
  // A new `Response` for each call, because a body can be read only once.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}', { status: 503 }));
});

it('serves one business at a time, and leaves nothing open', async () => {
  const [first, second] = [session('Kato Stores'), session('Zana Traders')];
  const { unmount } = render(
    <>
      <WholesaleCommerce {...first} />
      <View testID="second">
        <WholesaleCommerce {...second} />
      </View>
    </>,
  );
  await screen.findByTestId('wholesale-screen');
  await settle();
  const refused = within(screen.getByTestId('second'));
  refused.getByText('Close the previous shopping session.');
  expect(refused.queryByTestId('wholesale-screen')).toBeNull();
  fireEvent.press(refused.getByText('Back to Agent'));
  // Only the refused session is left; the first stays open until `unmount`.
  expect([first.onExit, second.onExit].map((exit) => jest.mocked(exit).mock.calls.length)).toEqual([0, 1]);
  unmount();
  expect(isAssistedWholesale()).toBe(false);
});

it('goes back to the agent by the phone’s way back from the first screen', async () => {
  const business = session('Kato Stores');
  render(<WholesaleCommerce {...business} />);
  await screen.findByTestId('wholesale-screen');
  await settle();
  // The event that React Native's `BackHandler` listens for on Android.
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  expect(business.onExit).toHaveBeenCalledTimes(1);
});

// Here the way back closes the order first. `getByText` throws when its text is missing, so the
// last line is a check too.
it('opens at an order, from which the phone’s way back leads to the other orders', async () => {
  render(<WholesaleCommerce {...session('Kato Stores')} orderId="po1" />);
  await screen.findByTestId('purchase-order');
  await settle();
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
  expect(screen.queryByTestId('purchase-order')).toBeNull();
  // Stands above every tab but the goods.
  screen.getByText('Find goods');
});

it.each([[-1], [Number.NaN]])('ends at once when the time is over (%d)', async (lastsMs) => {
  const business = session('Kato Stores');
  // With -1 the end lies a millisecond in the past. `NaN < 0` is false, so NaN takes the other
  // branch; `toISOString` would throw a RangeError on such a date.
  const expires_at = lastsMs < 0 ? new Date(Date.now() + lastsMs).toISOString() : '';
  render(<WholesaleCommerce {...business} context={{ ...business.context, expires_at }} />);
  // Lets effects and settled promises run before the calls are counted.
  await act(async () => undefined);
  expect(business.onExit).toHaveBeenCalledTimes(1);
});
