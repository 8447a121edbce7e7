/*
 * Runs the order's chat buttons and the chat screen in a real stack navigator, with a mocked
 * `fetch` and fake timers. The tests look at the names of the routes on the stack and at the paths
 * that were posted. `posts` and `messages` are shared with the mock and set anew before each test.
 */
import { resetDevice } from '@marevo/device/testing';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { setAuthToken } from '../../api/clientSession';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { OpsChatScreen } from './OpsChatScreen';
import { OrderOpsChat } from './OrderOpsChat';

const Stack = createNativeStackNavigator<ConsumerRouteParams>();
const container = createNavigationContainerRef<ConsumerRouteParams>();
const queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
/**
 * From the bottom of the stack to the top, so the last name is the screen in front.
 */
const open = () => container.getRootState()?.routes.map(({ name }) => name);

let posts: string[];
let messages: object[];

/**
 * The id is also the last digit of the seconds, so it has to be a single digit: '2' gives
 * 09:00:02.
 */
const message = (id: string) => ({ message_id: id, body: id, created_at: `2026-12-01T09:00:0${id}Z`, mine: false });

async function start() {
  render(
    <QueryClientProvider client={queries}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Orders">
            {() => <OrderOpsChat deliveries={[{ fulfillmentGroupId: 'g1', shops: '' }]} />}
          </Stack.Screen>
          <Stack.Screen name="OpsChat" component={OpsChatScreen} />
          <Stack.Screen name="OrderDetail">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  // Lets the promises that the first render has started settle before a test presses anything.
  await act(async () => undefined);
}

/**
 * The async form also lets promises run between the timers, which an answer from `fetch` needs to
 * get through.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const tapDeliveryPartner = async () => {
  fireEvent.press(screen.getByRole('button', { name: 'Delivery Partner' }));
  await pass(1);
};

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  setAuthToken('token', 'customer');
  posts = [];
  messages = [message('1')];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method } = {}) => {
    const path = new URL(String(url)).pathname;
    if (method === 'POST') posts.push(path);
    // Every request gets this answer, whatever its path. `messages` is read at each call, so a
    // test can assign a new list midway and the next read brings it.
    const thread = { thread_id: 't1', counterpart: 'Okello', counterpart_type: 'RIDER', access: 'OPEN', messages };
    return new Response(JSON.stringify(thread));
  });
});
afterEach(() => {
  // The query client serves all tests of the file, and kept answers would reach the next one.
  queries.clear();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('opens a chat about the delivery', async () => {
  await start();
  await tapDeliveryPartner();
  expect(open()).toEqual(['Orders', 'OpsChat']);
  expect(posts.filter((path) => path.endsWith('/open'))).toEqual(['/consumer/chat/open']);
});

it('stays where the user has gone when the chat opens late', async () => {
  await start();
  fireEvent.press(screen.getByRole('button', { name: 'Delivery Partner' }));
  // No time has passed since the press, so the answer is still on its way when the other screen
  // comes up.
  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  await pass(1);
  expect(posts).toEqual(['/consumer/chat/open']);
  expect(open()).toEqual(['Orders', 'OrderDetail']);
});

it('leaves the phone’s back button and unseen messages alone below another screen', async () => {
  await start();
  await tapDeliveryPartner();
  await pass(1);
  const marks = () => posts.filter((path) => path.endsWith('/read')).length;
  expect(marks()).toBe(1);

  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  // The second message reaches the server only once the chat is covered, so a further mark would
  // claim that it was seen.
  messages = [message('1'), message('2')];
  await pass(15_000);
  expect(marks()).toBe(1);

  // With the order on top, the back button must close the order and leave the chat below it open.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(open()).toEqual(['Orders', 'OpsChat']);
  // In front again, the chat gets time to read the second message, and marks it once.
  await pass(16_000);
  expect(marks()).toBe(2);
});
