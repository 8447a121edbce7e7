/*
 * Mounts the app's screens for tests, with a fake server, navigation, queries and a session.
 * `openScreen` shows a route of the real stack and `openPart` a single element; both go through
 * `openShop`, which ends the session of the last call, resets the device, starts a new session,
 * sets the answers and then renders. The result holds what the fake server offers, plus the
 * navigation container and the query client.
 */
import { resetDevice } from '@marevo/device/testing';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { type Answers, answerCalls, settle } from '@marevo/ui/testing';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setBaseUrl } from '../api/baseUrl';
import { beginAssistedCommerce, setAuthToken } from '../api/clientSession';
import { FarmCartProvider } from '../farm/cart/FarmCartProvider';
import type { ConsumerRoute, ConsumerRouteParams } from '../navigation/routes';
import { AssistedAuthProvider } from '../session/AssistedAuthProvider';
import { AuthContext, type ConsumerAuthContext } from '../session/ConsumerAuthContext';
import { AppStack } from '../shell/AppStack';

export {
  type Answers,
  lateAnswer,
  noAnswer,
  press,
  pressBack,
  refusal,
  type SentCall,
  settle,
  tapMap,
} from '@marevo/ui/testing';

const nothing = () => undefined;

/**
 * Token and customer id are the same as those given to `setAuthToken` in `openShop`; change them
 * together.
 */
const CUSTOMER: ConsumerAuthContext = {
  session: { token: 'customer-token', customerId: 'customer-1', expiresAt: '2099-01-01T00:00:00Z' },
  loading: false,
  restoreFailed: false,
  retryRestore: nothing,
  resetRestore: nothing,
  sessionNotice: null,
  persistenceFailed: false,
  retryPersistence: nothing,
  login: nothing,
  logout: nothing,
};

/**
 * Ends the session that the last `openShop` began. It does nothing before the first one.
 */
let closeSession = () => undefined as unknown;

/** Opens a screen of the shop as an agent sees it, or the signed-in customer, against these answers. */
export function openScreen<Route extends ConsumerRoute>(
  route: Route,
  params: ConsumerRouteParams[Route],
  answers: Answers,
  { assisted = true } = {},
) {
  // Puts Home beneath the route, so that going back has somewhere to go. For Home itself the first
  // entry is cut off, which leaves one Home with its params.
  const routes = [{ name: 'Home' }, { name: route, params }].slice(route === 'Home' ? 1 : 0);
  return openShop(<AppStack assisted={assisted} />, { answers, assisted, initialState: { routes } });
}

/** Opens a part of a screen, alone on its page. */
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
  /**
   * Left out by `openPart`, whose stack has a single screen to start on.
   */
  initialState?: { routes: { name: string; params?: object }[] };
}

async function openShop(stack: ReactNode, { answers, assisted, initialState }: Shop) {
  // Must come before a new session begins, since `closeSession` is overwritten below and the old
  // one could then no longer be ended.
  closeSession();
  resetDevice();
  setBaseUrl('https://api.test');
  if (assisted) {
    closeSession = beginAssistedCommerce('agent-token', { assistanceId: 'context-1', account: 'agent:m1:customer-1' });
  } else {
    setAuthToken('customer-token', 'customer-1');
    closeSession = () => setAuthToken(null);
  }
  // Set before rendering, because screens may ask the server as soon as they mount.
  const server = answerCalls(answers);
  const container = createNavigationContainerRef<ConsumerRouteParams>();
  const queries = assistedQueries();
  const screens = (
    <NavigationContainer ref={container} initialState={initialState}>
      <FarmCartProvider>{stack}</FarmCartProvider>
    </NavigationContainer>
  );
  render(
    <QueryClientProvider client={queries}>
      {assisted ? (
        <AssistedAuthProvider customerId="customer-1" expiresAt="2099-01-01T00:00:00Z" onExit={nothing}>
          {screens}
        </AssistedAuthProvider>
      ) : (
        <AuthContext value={CUSTOMER}>{screens}</AuthContext>
      )}
    </QueryClientProvider>,
  );
  // Lets the first answers arrive, so that tests start from a filled screen.
  await settle();
  return { ...server, container, queries };
}
