/*
 * Renders the customer's shop as an agent opens it, with a replaced `fetch`, so that the session,
 * the navigation and the question for an area run together. Each test gives `fetch` its own rule
 * for answers, then acts through presses or the phone's Back event. Results are read from the
 * screen, from the paths that were asked for, and from the calls of `onExit`, which lead back to
 * the agent.
 */
import type { AssistedCommerceProps } from '@marevo/ui';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter, View } from 'react-native';
import { ConsumerCommerce } from './ConsumerCommerce';

/**
 * The end lies a minute ahead, so the time limit does not run out during a test. Each call makes
 * its own `onExit`, so two sessions are counted apart.
 */
const session = (id: string): AssistedCommerceProps => ({
  context: {
    id,
    membership_id: 'm1',
    customer_id: id,
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  },
  name: id,
  agentToken: 't1',
  apiBase: 'https://api.test',
  onExit: jest.fn(),
});

it('serves one customer at a time', async () => {
  // Each call gets a new Response, since a body can be read only once.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  const [first, second] = [session('Amina'), session('Charles')];
  render(
    <>
      <ConsumerCommerce {...first} />
      <View testID="second">
        <ConsumerCommerce {...second} />
      </View>
    </>,
  );
  await act(async () => undefined);
  expect(screen.getAllByRole('tab')).toHaveLength(2);

  const refused = within(screen.getByTestId('second'));
  refused.getByText('Close the current customer first.');
  expect(refused.queryAllByRole('tab')).toHaveLength(0);
  fireEvent.press(refused.getByText('Back to Agent'));
  expect([first.onExit, second.onExit].map((exit) => jest.mocked(exit).mock.calls.length)).toEqual([0, 1]);
});

it('closes the question for an area, the screen above Home and then the shop by the phone’s way back', async () => {
  // This name with status 409 makes the client put the question for an area.
  const needsArea = '{"name":"AreaSelectionRequiredError","error":"No area."}';
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url) =>
      String(url).endsWith('/wards') ? new Response('[]') : new Response(needsArea, { status: 409 }),
    );
  // React Native calls `exitApp` when no listener has handled Back.
  const leave = jest.spyOn(BackHandler, 'exitApp');
  const amina = session('Amina');
  render(<ConsumerCommerce {...amina} />);
  expect(await screen.findByText('Choose your area')).toHaveProp('accessibilityLiveRegion', 'polite');
  // Screen readers must not wander behind the question.
  expect(screen.queryByRole('button', { name: 'Cart' })).toBeNull();
  const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  pressBack();
  expect(screen.queryByText('Choose your area')).toBeNull();
  // The button can be found again, as the shop is hidden only while the question is open.
  fireEvent.press(screen.getByRole('button', { name: 'Cart' }));
  pressBack();
  expect(amina.onExit).not.toHaveBeenCalled();
  pressBack();
  expect(amina.onExit).toHaveBeenCalledTimes(1);
  expect(leave).not.toHaveBeenCalled();
});

it('opens at an order, from which the phone’s way back leads to the other orders, Home and the agent', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url) =>
      String(url).endsWith('/orders') ? new Response('[]') : new Response('{}', { status: 404 }),
    );
  const amina = session('Amina');
  // An order id starts the navigator with Home, Orders and OrderDetail on its stack, so it takes
  // three steps back to reach the agent.
  render(<ConsumerCommerce {...amina} orderId="order-0000ab11" />);
  const settle = () => act(async () => new Promise((resolve) => setTimeout(resolve, 50)));
  await settle();
  const pressBack = async () => {
    act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
    await settle();
  };
  expect(screen.queryByText("You haven't placed any orders yet.")).toBeNull();
  await pressBack();
  expect(screen.getByText("You haven't placed any orders yet.")).toBeVisible();
  await pressBack();
  expect(amina.onExit).not.toHaveBeenCalled();
  await pressBack();
  expect(amina.onExit).toHaveBeenCalledTimes(1);
});

it('reads again all that was refused for want of an area, as soon as there is one', async () => {
  const [refused, answered] = [new Set<string>(), new Set<string>()];
  let hasArea = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const path = String(url);
    if (path.endsWith('/wards')) return new Response('[{"ward_id":"w1","name":"Bukoto"}]');
    // Set before the path is filed, so the call that saves the area counts as answered itself.
    if (path.endsWith('/area')) hasArea = true;
    (hasArea ? answered : refused).add(path);
    return hasArea ? new Response('{}') : new Response('{"name":"AreaSelectionRequiredError"}', { status: 409 });
  });
  render(<ConsumerCommerce {...session('Amina')} />);
  await screen.findByText('Choose your area');
  fireEvent.press(await screen.findByRole('button', { name: 'Area' }));
  fireEvent.press(screen.getByText('Bukoto'));
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)));
  // With no refused path at all, the next check would pass whatever was answered.
  expect(refused.size).toBeGreaterThan(1);
  expect([...answered]).toEqual(expect.arrayContaining([...refused]));
});
