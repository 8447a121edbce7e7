/*
 * Runs the real stack in a navigation container and reads the open routes from its root state,
 * bottom first. One test navigates through the container, the other presses buttons on the
 * recovery screens.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppStack } from './AppStack';
import type { ConsumerRoute, ConsumerRouteParams } from './routes';

const container = createNavigationContainerRef<ConsumerRouteParams>();
const open = () => container.getRootState()?.routes.map(({ name }) => name);

async function start(assisted: boolean, ...routes: { name: ConsumerRoute; params?: object }[]) {
  render(
    <NavigationContainer ref={container} initialState={routes.length > 0 ? { routes } : undefined}>
      <AppStack assisted={assisted} />
    </NavigationContainer>,
  );
  // Lets pending promises settle, since screens are loaded asynchronously.
  await act(async () => undefined);
}

it('goes back to a screen that is open already, and pushes a second one only on request', async () => {
  await start(false);
  expect(open()).toEqual(['Home']);
  act(() => container.navigate('Cart'));
  act(() => container.navigate('Orders'));
  act(() => container.navigate('Cart'));
  // The second `navigate('Cart')` closed Orders above the open Cart; otherwise Cart would be
  // listed twice.
  expect(open()).toEqual(['Home', 'Cart']);
  act(() => container.navigate('Home'));
  expect(open()).toEqual(['Home']);
});

it('puts the recovery screen in the place of one that cannot open', async () => {
  // AssetLead comes without its `leadId`, and ChatHistory is closed to agents, so neither can open
  // here.
  await start(true, { name: 'Home' }, { name: 'AssetLead' });
  fireEvent.press(screen.getByText('Open Chats'));
  expect(open()).toEqual(['Home', 'ChatHistory']);
  fireEvent.press(screen.getByText('Back to shopping'));
  expect(open()).toEqual(['Home']);
});
