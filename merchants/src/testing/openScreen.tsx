import { resetDevice } from '@marevo/device/testing';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { type Answers, answerCalls, settle } from '@marevo/ui/testing';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { beginAssistedWholesale, setAuthToken, setBaseUrl } from '../api/clientSession';
import type { WholesaleRoute, WholesaleRouteParams } from '../navigation/routes';
import { AssistedWholesaleAuthProvider } from '../session/AssistedWholesaleAuthProvider';
import { AuthContext, type MerchantAuthContext } from '../session/MerchantAuthContext';
import { WholesaleStack } from '../shell/WholesaleStack';

export { type Answers, noAnswer, press, pressBack, refusal, type SentCall, settle, tapMap } from '@marevo/ui/testing';

/** How the paths of agents' and merchants' calls begin. Tests leave it out, as in "GET /purchase-orders/p1". */
const PREFIX = /^\/(agents\/wholesale-discovery|merchants(\/wholesale)?)(?=\/)/;

const MERCHANT: MerchantAuthContext = {
  session: { token: 'merchant-token', merchantId: 'm1', expiresAt: '2099-01-01T00:00:00Z', actorType: 'MERCHANT' },
  loading: false,
  login: () => undefined,
  logout: () => undefined,
};

let closeSession = () => undefined as unknown;

/**
 * Opens a wholesale screen as an agent sees it, with these answers of the server. Without `assisted`, it opens for a
 * member of the business, whose rights come with "GET /me".
 */
export function openScreen<Route extends WholesaleRoute>(
  route: Route,
  params: WholesaleRouteParams[Route],
  answers: Answers,
  { assisted = true } = {},
) {
  const routes = [{ name: 'Wholesale' }, { name: route, params }].slice(route === 'Wholesale' ? 1 : 0);
  return openBusiness(<WholesaleStack />, { answers, assisted, initialState: { routes } });
}

/** Opens a part of a screen in the same way, alone on its page. */
export const openPart = (part: ReactNode, answers: Answers, { assisted = true } = {}) =>
  openBusiness(
    <Stack.Navigator>
      <Stack.Screen name="Wholesale">{() => part}</Stack.Screen>
    </Stack.Navigator>,
    { answers, assisted },
  );

const Stack = createNativeStackNavigator<WholesaleRouteParams>();

interface Business {
  answers: Answers;
  assisted: boolean;
  initialState?: { routes: { name: string; params?: object }[] };
}

async function openBusiness(stack: ReactNode, { answers, assisted, initialState }: Business) {
  closeSession();
  resetDevice();
  setBaseUrl('https://api.test');
  if (assisted) {
    closeSession = beginAssistedWholesale('agent-token', 'context-1', 'https://api.test');
  } else {
    setAuthToken('merchant-token');
    closeSession = () => setAuthToken(null);
  }
  const server = answerCalls(answers, PREFIX);
  const container = createNavigationContainerRef<WholesaleRouteParams>();
  const queries = assistedQueries();
  const onExit = jest.fn();
  const screens = (
    <NavigationContainer ref={container} initialState={initialState}>
      {stack}
    </NavigationContainer>
  );
  render(
    <QueryClientProvider client={queries}>
      {assisted ? (
        <AssistedWholesaleAuthProvider scope="context-1" expiresAt="2099-01-01T00:00:00Z" onExit={onExit}>
          {screens}
        </AssistedWholesaleAuthProvider>
      ) : (
        <AuthContext value={MERCHANT}>{screens}</AuthContext>
      )}
    </QueryClientProvider>,
  );
  await settle();
  return { ...server, container, queries, onExit };
}
