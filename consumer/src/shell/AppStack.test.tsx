import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ConsumerRoute, ConsumerRouteParams } from '../navigation/routes';
import { AppStack } from './AppStack';

const container = createNavigationContainerRef<ConsumerRouteParams>();
const open = () => container.getRootState()?.routes.map(({ name }) => name);

/** The screens read nothing here. */
const queries = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Number.POSITIVE_INFINITY } } });

async function start(...routes: { name: ConsumerRoute; params?: object }[]) {
  render(
    <QueryClientProvider client={queries}>
      <NavigationContainer ref={container} initialState={{ routes }}>
        <AppStack assisted />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await act(async () => undefined);
}

const home = { name: 'Home' } as const;
const order = (orderId: string) => ({ name: 'OrderDetail', params: { orderId } }) as const;
const search = (q: string) => ({ name: 'Browse', params: { q } }) as const;
const goods = (params: object) => ({ name: 'Listings', params: { categoryId: 'rice', ...params } }) as const;
const cart = { name: 'Cart' } as const;

it.each([
  ['back to the same record', [home, order('o1'), order('o2'), cart], order('o1'), [home, order('o1')]],
  ['on to another record', [home, order('o1'), cart], order('o2'), [home, order('o1'), cart, order('o2')]],
  ['back to a search as it stands', [home, search('rice'), cart], { name: 'Browse' }, [home, search('rice')]],
  ['on to other words', [home, search('rice')], search('oil'), [home, search('rice'), search('oil')]],
  [
    'on to the same goods in a town',
    [home, goods({})],
    goods({ cityId: 'gulu' }),
    [home, goods({}), goods({ cityId: 'gulu' })],
  ],
  ['back home', [home, search('rice'), cart], home, [home]],
])('leads %s, also when tapped twice', async (_, before, target, after) => {
  await start(...before);
  const go = CommonActions.navigate(target.name, 'params' in target ? target.params : undefined);
  await act(async () => container.dispatch(go));
  await act(async () => container.dispatch(go));
  expect(container.getRootState()?.routes.map(({ name, params }) => (params ? { name, params } : { name }))).toEqual(
    after,
  );
});

it('opens a record a second time only for a `push`, and takes a double tap for one', async () => {
  await start(home, order('o1'), cart);
  const push = StackActions.push('OrderDetail', { orderId: 'o1' });
  await act(async () => container.dispatch(push));
  await act(async () => container.dispatch(push));
  expect(open()).toEqual(['Home', 'OrderDetail', 'Cart', 'OrderDetail']);
});

it('puts the recovery screen in the place of one that cannot open', async () => {
  await start(home, { name: 'AssetLead' });
  fireEvent.press(screen.getByText('Open Chats'));
  expect(open()).toEqual(['Home', 'ChatHistory']);
  fireEvent.press(screen.getByText('Back to shopping'));
  expect(open()).toEqual(['Home']);
});
