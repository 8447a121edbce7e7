import { resetDevice } from '@marevo/device/testing';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setBaseUrl } from '../api/baseUrl';
import { beginAssistedCommerce, setAuthToken } from '../api/clientSession';
import { FarmCartProvider } from '../catalogue/farm/cart/FarmCartProvider';
import { AppStack } from '../navigation/AppStack';
import type { ConsumerRoute, ConsumerRouteParams } from '../navigation/routes';
import { AssistedAuthProvider } from '../session/AssistedAuthProvider';

export interface SentCall {
  /** Such as "POST /consumer/cart/items". */
  call: string;
  /** What stood behind the "?". */
  query: string;
  // biome-ignore lint/suspicious/noExplicitAny: a test knows what it sent
  body: any;
}

/** A value is answered as JSON; a function may also fail, wait, or answer a `Response`. */
type Answer = unknown | ((sent: SentCall) => unknown);

/** Answers by call; a test may change them on the way. A call without one is refused with 404. */
export type Answers = Record<string, Answer>;

export const refusal = (status: number, error: string, body: object = {}) =>
  new Response(JSON.stringify({ error, ...body }), { status });

/** Like a connection that breaks after the server has done its work. */
export const noAnswer = (): never => {
  throw new TypeError('Network request failed');
};

let closeSession = () => undefined as unknown;

/** Opens a screen of the shop as an agent sees it, or the signed-in customer, against these answers. */
export function openScreen<Route extends ConsumerRoute>(
  route: Route,
  params: ConsumerRouteParams[Route],
  answers: Answers,
  { assisted = true } = {},
) {
  const routes = [{ name: 'Home' }, { name: route, params }].slice(route === 'Home' ? 1 : 0);
  return openShop(<AppStack assisted={assisted} />, { answers, assisted, initialState: { routes } });
}

/** The same for a part of a screen, alone on its page. */
export const openPart = (part: ReactNode, answers: Answers, { assisted = true } = {}) =>
  openShop(
    <Stack.Navigator>
      <Stack.Screen name="Home">{() => part}</Stack.Screen>
    </Stack.Navigator>,
    { answers, assisted },
  );

const Stack = createNativeStackNavigator<ConsumerRouteParams>();

interface Shop {
  answers: Answers;
  assisted: boolean;
  initialState?: { routes: { name: string; params?: object }[] };
}

async function openShop(stack: ReactNode, { answers, assisted, initialState }: Shop) {
  closeSession();
  resetDevice();
  setBaseUrl('https://api.test');
  if (assisted) {
    closeSession = beginAssistedCommerce('agent-token', 'context-1');
  } else {
    setAuthToken('customer-token', 'customer-1');
    closeSession = () => setAuthToken(null);
  }
  const sent: SentCall[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, { method = 'GET', body } = {}) => {
    const { pathname, search } = new URL(String(input));
    const one = { call: `${method} ${pathname}`, query: search.slice(1), body: body ? JSON.parse(String(body)) : null };
    sent.push(one);
    if (!Object.hasOwn(answers, one.call)) return refusal(404, `The test answers no ${one.call}.`);
    const given = answers[one.call];
    const answer = typeof given === 'function' ? await given(one) : given;
    return answer instanceof Response ? answer : new Response(JSON.stringify(answer ?? null));
  });
  const container = createNavigationContainerRef<ConsumerRouteParams>();
  const queries = new QueryClient({
    defaultOptions: {
      queries: { retry: false, gcTime: 0, networkMode: 'always' },
      mutations: { networkMode: 'always' },
    },
  });
  render(
    <QueryClientProvider client={queries}>
      <AssistedAuthProvider customerId="customer-1" expiresAt="2099-01-01T00:00:00Z" onExit={() => undefined}>
        <NavigationContainer ref={container} initialState={initialState}>
          <FarmCartProvider>{stack}</FarmCartProvider>
        </NavigationContainer>
      </AssistedAuthProvider>
    </QueryClientProvider>,
  );
  await settle();
  return { sent, container, queries, calls: (call: string) => sent.filter((one) => one.call === call) };
}

/** Lets what is under way arrive: a screen is loaded, it asks, and draws the answer. */
export const settle = () =>
  act(async () => {
    for (let turn = 0; turn < 5; turn++) await new Promise((resolve) => setTimeout(resolve, 0));
  });

/** Taps a button or link by its name and waits for what follows. */
export async function press(name: string | RegExp, role: 'button' | 'link' = 'button'): Promise<void> {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}
