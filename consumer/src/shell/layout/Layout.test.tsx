import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { useContext } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { setAuthToken } from '../../api/clientSession';
import {
  BusinessAssistantEntryContext,
  type RegisterBusinessAssistant,
} from '../../business/BusinessAssistantEntryContext';
import { BrowseCartVisibleContext, useBrowseCartAdded } from '../../cart/browseCart/browseCart';
import { orderWork } from '../../cart/placed/OrderWork';
import type { ConsumerScreenProps, ConsumerNavigation as Navigation } from '../../navigation/ConsumerScreen';
import type { ConsumerRoute } from '../../navigation/routes';
import { AuthContext, type ConsumerAuthContext } from '../../session/ConsumerAuthContext';
import { ConsumerNavigator } from '../ConsumerNavigator';

/** What the screen in front gets from the layout. */
let given: {
  navigation: Navigation;
  added: (kind: 'cart' | 'used') => void;
  registerAssistant: RegisterBusinessAssistant | null;
  isPillShown: boolean;
};
/**
 * Screens further down the stack can stay mounted and render again, so only the focused one may
 * write `given`. Without that check a covered screen could replace the values that a test is about
 * to use.
 */
function MockScreen({ navigation }: ConsumerScreenProps) {
  const added = useBrowseCartAdded();
  const registerAssistant = useContext(BusinessAssistantEntryContext);
  const isPillShown = useContext(BrowseCartVisibleContext);
  if (navigation.isFocused()) given = { navigation, added, registerAssistant, isPillShown };
  return null;
}
// Swaps only the loader of each screen and keeps its other fields, so the navigator still works
// with the real list of routes. Jest lifts this call above the imports and lets the factory use an
// outer name only if it begins with "mock", in any case, hence the name MockScreen.
jest.mock('../consumerScreens', () => {
  const { CONSUMER_SCREENS } = jest.requireActual<typeof import('../consumerScreens')>('../consumerScreens');
  const load = async () => MockScreen;
  const screens = Object.entries(CONSUMER_SCREENS).map(([name, screen]) => [name, { ...screen, load }]);
  return { CONSUMER_SCREENS: Object.fromEntries(screens) };
});

let answers: Record<string, unknown>;
let calls: string[];
let queries: QueryClient;

beforeEach(() => {
  calls = [];
  // The cart counts pieces, 2 + 3 = 5, but the chats tab counts conversations with something
  // unread: 4 and 1 make two of them, not five.
  answers = {
    '/consumer/cart': { items: [{ quantity: 2 }, { quantity: 3 }] },
    '/consumer/chats': [{ unread_count: 0 }, { unread_count: 4 }, { unread_count: 1 }],
  };
  queries = new QueryClient();
  setAuthToken('t1');
  // A path without an entry in `answers` gets an empty object instead of a failure. Each path is
  // noted in `calls`, so a test can also prove that something was not requested.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const path = new URL(String(url)).pathname;
    calls.push(path);
    return new Response(JSON.stringify(answers[path] ?? {}));
  });
});
afterEach(() => {
  queries.clear();
  jest.restoreAllMocks();
});

/**
 * Waits 20 ms of real time inside `act`, so that lazy screens, answers and the effects they cause
 * are applied before the next check.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

/**
 * The last of the routes is the one in front, and those before it lie beneath it in the stack.
 */
function Shop({
  customerId = 'c1',
  assisted = false,
  routes,
}: {
  customerId?: string;
  assisted?: boolean;
  routes: ConsumerRoute[];
}) {
  // The cast lets a test give just the part of the auth context that matters here.
  const auth = { assisted, session: { customerId } } as ConsumerAuthContext;
  return (
    <QueryClientProvider client={queries}>
      <AuthContext value={auth}>
        <ConsumerNavigator initialState={{ routes: routes.map((name) => ({ name })) }} />
      </AuthContext>
    </QueryClientProvider>
  );
}

/**
 * Returns a function that renders the same tree for another customer. The navigator stays mounted,
 * so this is a change of customer in a running app and not a fresh start.
 */
async function open(assisted: boolean, ...routes: ConsumerRoute[]) {
  const { rerender } = render(<Shop assisted={assisted} routes={routes} />);
  await settle();
  return (customerId: string) => rerender(<Shop customerId={customerId} assisted={assisted} routes={routes} />);
}

/**
 * One string for each tab in the order shown, with a star after a selected one, so a single
 * comparison covers presence, order and selection.
 */
const tabs = () =>
  screen.queryAllByRole('tab').map((tab) => `${tab.props.testID}${tab.props.accessibilityState?.selected ? '*' : ''}`);
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('gives an agent who shops two tabs and the cart', async () => {
  await open(true, 'Home', 'Checkout');
  expect(tabs()).toEqual(['tab-home', 'tab-orders*']);
  screen.getByText('Cart (5)');
  expect(screen.queryByTestId('assistant-fab')).toBeNull();
  // The chats query is disabled for an agent, which leaves the cart as the only request.
  expect(calls).toEqual(['/consumer/cart']);

  fireEvent.press(screen.getByTestId('tab-home'));
  await settle();
  expect(tabs()).toEqual(['tab-home*', 'tab-orders']);
  tap('Cart, 5 items');
  await settle();
  expect(tabs()).toEqual(['tab-home', 'tab-orders*']);
});

it('has the orders read again once a cart has gone that may have become one on the customer’s own phone', async () => {
  const holds = (cart_id: string) => ({ cart: { cart_id }, items: [{ cart_item_id: cart_id, quantity: 1 }] });
  answers['/consumer/cart'] = holds('c1');
  // Puts a list in the cache first, because a query that doesn't exist has no state that could
  // turn invalidated.
  queries.setQueryData(['orders'], []);
  await open(true, 'Home');
  const isOld = () => queries.getQueryState(['orders'])?.isInvalidated;
  expect(isOld()).toBe(false);
  // Replaces cart c1 by c2 in the cache, as a later read would after the first cart had gone.
  act(() => void queries.setQueryData(['cart'], holds('c2')));
  await settle();
  expect(isOld()).toBe(true);
});

it('gives a customer all tabs, unread chats and the assistant', async () => {
  await open(false, 'Home');
  expect(tabs()).toEqual(['tab-home*', 'tab-browse', 'tab-orders', 'tab-chats', 'tab-more']);
  within(screen.getByTestId('tab-chats')).getByText('2');

  act(() => void DeviceEventEmitter.emit('keyboardDidShow'));
  expect(screen.queryByTestId('assistant-fab')).toBeNull();
  act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
  fireEvent.press(screen.getByTestId('assistant-fab'));
  await settle();
  // The assistant's screen belongs to none of the tabs, so no star is left, and its own button
  // must not float above it.
  expect([tabs().filter((tab) => tab.endsWith('*')), screen.queryByTestId('assistant-fab')]).toEqual([[], null]);
  fireEvent.press(screen.getByTestId('assistant-back'));
  await settle();
  expect(screen.queryByTestId('assistant-back')).toBeNull();
  expect(tabs()[0]).toBe('tab-home*');
});

it('leaves its header out only while somebody types in a conversation', async () => {
  await open(false, 'Home');
  const hasHeader = () => screen.queryByRole('button', { name: /^Cart, / }) !== null;
  for (const [route, isKept] of [
    ['ChatHistory', true],
    ['OpsChat', false],
  ] as const) {
    // The cast gives `navigate` a single name that needs no params, as its types don't take the
    // union of both routes.
    act(() => given.navigation.navigate(route as 'ChatHistory'));
    await settle();
    expect(hasHeader()).toBe(true);
    act(() => void DeviceEventEmitter.emit('keyboardDidShow'));
    // ChatHistory belongs to the chats tab but has no message box, so its header survives the
    // keyboard; OpsChat has one and gives up the header.
    expect(hasHeader()).toBe(isKept);
    act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
  }
});

it('leaves a business to itself, with the assistant that it registers last', async () => {
  await open(false, 'Home');
  act(() => given.navigation.navigate('BusinessWorkspace', { businessId: 'b1' }));
  await settle();
  expect([tabs(), screen.queryByText(/^Cart/), screen.queryByTestId('assistant-fab')]).toEqual([[], null, null]);

  const [first, second] = [jest.fn(), jest.fn()];
  let withdraw: (() => void)[] = [];
  act(() => {
    // With no register function to call, flatMap adds nothing, so `withdraw` holds only real
    // functions.
    withdraw = [first, second].flatMap((open) => given.registerAssistant?.(open) ?? []);
  });
  // Withdrawing the older registration must leave the newer one in place, since each withdrawal
  // clears only its own entry.
  act(() => withdraw[0]?.());
  fireEvent.press(screen.getByTestId('business-assistant-fab'));
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  act(() => withdraw[1]?.());
  expect(screen.queryByTestId('business-assistant-fab')).toBeNull();
});

describe('the way to the checkout after something was added while browsing', () => {
  // The spoken label of the shortcut, or undefined while it isn't shown.
  const pill = () => screen.queryByRole('button', { name: /, Checkout$/ })?.props.accessibilityLabel;
  const go = async (route: 'BrowseHub' | 'Home') => {
    act(() => given.navigation.navigate(route));
    await settle();
  };

  it('stays at hand on the browse screens until it is hidden', async () => {
    await open(false, 'BrowseHub');
    expect(pill()).toBeUndefined();
    act(() => given.added('cart'));
    expect([pill(), given.isPillShown]).toEqual(['5 items in cart, Checkout', true]);
    // Leaving the browse screens only hides the shortcut: its count is kept, so it is back on
    // return without another addition.
    await go('Home');
    expect(pill()).toBeUndefined();
    await go('BrowseHub');
    expect(pill()).toBeDefined();

    act(() => void DeviceEventEmitter.emit('keyboardDidShow'));
    expect([pill(), given.isPillShown]).toEqual([undefined, false]);
    act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
    tap('Hide cart shortcut, keep items in cart');
    expect(pill()).toBeUndefined();
  });

  it('leads to the checkout of this cart, although that of the last order still shows its payment', async () => {
    await open(false, 'BrowseHub');
    act(() => given.added('cart'));
    // The id has to be that of the customer whom `open` signs in by default, so that the test and
    // the layout share one piece of order work.
    const work = orderWork('c1');
    work.showPayment({ orderId: 'o1' });
    tap('5 items in cart, Checkout');
    await settle();
    // The payment view is closed to make room for this cart, yet order o1 is kept and still counts
    // as unseen.
    expect(work.getView()).toMatchObject({ payingId: undefined, orders: [{ orderId: 'o1', isSeen: false }] });
  });

  it('goes when the basket is empty or another customer signs in', async () => {
    answers['/consumer/c2c/basket'] = { items: [{}] };
    const signIn = await open(false, 'BrowseHub');
    act(() => given.added('used'));
    // The basket's count comes with an answer of its own, so the label needs a wait, unlike that
    // of the cart, which the layout has read already.
    await waitFor(() => expect(pill()).toBe('1 item in basket, Checkout'));
    act(() => void queries.setQueryData(['c2c-basket'], { items: [] }));
    await settle();
    // Goods that come back by themselves don't revive the shortcut; it takes another addition.
    act(() => void queries.setQueryData(['c2c-basket'], { items: [{}] }));
    await settle();
    expect(pill()).toBeUndefined();

    act(() => given.added('cart'));
    expect(pill()).toBeDefined();
    signIn('c2');
    // Returning to c1 shows that the change of customer cleared the shortcut and didn't merely
    // hide it from c2.
    signIn('c1');
    expect(pill()).toBeUndefined();
  });

  it('is nothing for an agent who shops', async () => {
    await open(true, 'Home');
    act(() => given.added('cart'));
    act(() => given.navigation.navigate('BrowseHub'));
    await settle();
    expect(pill()).toBeUndefined();
  });
});
