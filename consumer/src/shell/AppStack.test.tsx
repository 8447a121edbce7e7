import { ThemedText } from '@marevo/ui';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { ConsumerRoute, ConsumerRouteParams } from '../navigation/routes';
import { AppStack } from './AppStack';

let orders = 0;
function MockOrder() {
  const [order] = useState(() => ++orders);
  return <ThemedText>{`Form ${order}`}</ThemedText>;
}
jest.mock('../orders/screens', () => {
  const { orderScreens } = jest.requireActual<typeof import('../orders/screens')>('../orders/screens');
  return {
    orderScreens: { ...orderScreens, OrderDetail: { ...orderScreens.OrderDetail, load: async () => MockOrder } },
  };
});

const container = createNavigationContainerRef<ConsumerRouteParams>();
const open = () => container.getRootState()?.routes.map(({ name }) => name);

/** The screens read nothing here. */
const queries = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Number.POSITIVE_INFINITY } } });

async function start(assisted: boolean, ...routes: { name: ConsumerRoute; params?: object }[]) {
  render(
    <QueryClientProvider client={queries}>
      <NavigationContainer ref={container} initialState={routes.length > 0 ? { routes } : undefined}>
        <AppStack assisted={assisted} />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await act(async () => undefined);
}

it('goes back to a screen that is open already, and pushes a second one only on request', async () => {
  await start(false);
  expect(open()).toEqual(['Home']);
  act(() => container.navigate('Cart'));
  act(() => container.navigate('Orders'));
  act(() => container.navigate('Cart'));
  expect(open()).toEqual(['Home', 'Cart']);
  act(() => container.navigate('Home'));
  expect(open()).toEqual(['Home']);
});

it('starts a screen afresh for another record, and only then', async () => {
  await start(false, { name: 'Home' }, { name: 'OrderDetail', params: { orderId: 'o1' } }, { name: 'Cart' });
  const show = async (orderId: string) => {
    act(() => container.navigate('OrderDetail', { orderId }));
    await act(async () => undefined);
    return screen.getByText(/^Form/).props.children;
  };
  expect([await show('o1'), await show('o1'), await show('o2')]).toEqual(['Form 1', 'Form 1', 'Form 2']);
  expect(open()).toEqual(['Home', 'OrderDetail']);
});

it('goes back to the open screen of a record past those of others, and takes a double tap for one', async () => {
  const order = (orderId: string) => ({ name: 'OrderDetail', params: { orderId } }) as const;
  await start(false, { name: 'Home' }, order('o1'), order('o2'));
  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  expect(container.getRootState()?.routes).toMatchObject([{ name: 'Home' }, order('o1')]);
  const push = StackActions.push('OrderDetail', { orderId: 'o2' });
  act(() => container.dispatch(push));
  act(() => container.dispatch(push));
  expect(container.getRootState()?.routes).toMatchObject([{ name: 'Home' }, order('o1'), order('o2')]);
});

it('puts the recovery screen in the place of one that cannot open', async () => {
  await start(true, { name: 'Home' }, { name: 'AssetLead' });
  fireEvent.press(screen.getByText('Open Chats'));
  expect(open()).toEqual(['Home', 'ChatHistory']);
  fireEvent.press(screen.getByText('Back to shopping'));
  expect(open()).toEqual(['Home']);
});
