/*
 * Signs a customer, or an agent for them, in to a local world and shows the consumer app inside
 * that session. One query does the work: it opens the world, prepares the app's shared settings
 * and returns a session, and the shape of that result decides which auth provider wraps the
 * children. The query client lives at module level, so the sign-in, the screens and the assisted
 * session share one cache. Starting over therefore takes a reload of the window.
 */
import {
  AssistedAuthProvider,
  AuthProvider,
  ConsumerNavigator,
  consumerSessionFromResponse,
  getApiBaseUrl,
  openAssistedSession,
  setBaseUrl,
  startConsumerOfflineSync,
  useAuth,
} from '@marevo/consumer/parts';
import {
  type AssistanceContext,
  configureAccountKit,
  customerTheme,
  EmptyState,
  LoadError,
  LoadingSkeleton,
  ThemeProvider,
  useReadAgainOnline,
} from '@marevo/ui';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { openCustomer } from './openCustomer';
import { requestAs } from './openSandboxWorld';
import { useWatchedOrders } from './useWatchedOrders';

// As in an assisted session: a read without a connection fails at once.
const queries = new QueryClient({
  defaultOptions: {
    queries: { retry: false, refetchOnWindowFocus: false, networkMode: 'always' },
    mutations: { retry: false, networkMode: 'always' },
  },
});

interface CustomerSessionProps {
  /** Whether an agent shops for the customer; otherwise the customer does, and all screens are open. */
  assisted: boolean;
  children: ReactNode;
}

/**
 * What the first customer on an agent's list sees, in a world of the local platform API; with `&customer=Charles` in the
 * address, the first of this name.
 */
export const CustomerSession = ({ assisted, children }: CustomerSessionProps) => (
  <ThemeProvider theme={customerTheme}>
    <QueryClientProvider client={queries}>
      <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={getApiBaseUrl}>
        <SignIn assisted={assisted}>{children}</SignIn>
      </CategoryPicturesProvider>
    </QueryClientProvider>
  </ThemeProvider>
);

interface CustomerShopProps extends Pick<CustomerSessionProps, 'assisted'> {
  initialState: ComponentProps<typeof ConsumerNavigator>['initialState'];
}

/** The shop as the customer, or an agent for them, sees it. */
export const CustomerShop = ({ assisted, initialState }: CustomerShopProps) => (
  <CustomerSession assisted={assisted}>
    <ConsumerNavigator initialState={initialState} />
  </CustomerSession>
);

function SignIn({ assisted, children }: CustomerSessionProps) {
  useReadAgainOnline(queries);
  // The sign-in is cached like any read: `assisted` in the key keeps an agent's session apart from
  // a customer's own, and the endless stale time keeps a remount from signing in again while the
  // result is cached.
  const { data: customer, error } = useQuery({
    queryKey: ['sign-in', assisted],
    queryFn: (): Promise<AssistanceContext | Session> => (assisted ? openForAgent() : openForCustomer()),
    staleTime: Number.POSITIVE_INFINITY,
  });
  if (error) return <LoadError error={error} />;
  if (!customer) return <LoadingSkeleton />;
  // The two results are told apart by the `token` field alone, so an assistance context must not
  // carry one at its top level.
  return 'token' in customer ? (
    <AuthProvider onSessionChange={() => undefined}>
      <LoggedIn session={customer}>{children}</LoggedIn>
    </AuthProvider>
  ) : (
    <AssistedAuthProvider customerId={customer.customer_id} expiresAt={customer.expires_at} onExit={reload}>
      {children}
    </AssistedAuthProvider>
  );
}

type Session = ReturnType<typeof consumerSessionFromResponse>;

/**
 * Holds the children back until the auth context carries this very session, so no screen renders
 * before the login has taken effect.
 */
function LoggedIn({ session, children }: { session: Session; children: ReactNode }) {
  const { login, session: current } = useAuth();
  useWatchedOrders(queries);
  useEffect(() => {
    login(session);
    void startConsumerOfflineSync();
  }, [login, session]);
  const isIn = current?.token === session.token;
  // Remembers that the login went through once. Setting it while rendering makes React render
  // again at once, before the children are shown.
  const [wasIn, setWasIn] = useState(isIn);
  if (isIn && !wasIn) setWasIn(true);
  // Both flags are needed to tell "not yet in" from "no longer in": before the login they are
  // false and false, and nothing shows; after a sign-out they are false and true, and this page
  // shows.
  if (!isIn && wasIn) {
    return <EmptyState icon="sign-out" title="Signed out" action={{ label: 'Sign in again', onPress: reload }} />;
  }
  return isIn && children;
}

/**
 * A reload also throws away the module's query client; without that, the cached sign-in would be
 * used again.
 */
const reload = () => window.location.reload();

async function openForAgent(): Promise<AssistanceContext> {
  const { address, token, assist } = await openCustomer('two customers');
  const context = await assist();
  // Runs before the query has its result, so the assisted session is open by the time a child
  // first renders.
  openAssistedSession({
    context,
    agentToken: token,
    apiBase: address,
    onExit: reload,
    queries,
    // Answers each area prompt with false straight away, so none waits for a person; a call
    // without a prompt does nothing.
    showAreaPrompt: (prompt) => prompt?.onDone(false),
  });
  return context;
}

async function openForCustomer(): Promise<Session> {
  const { address, signIn } = await openCustomer(
    'two customers',
    new URLSearchParams(window.location.search).get('customer') ?? '',
  );
  // Set within the sign-in, so the screens, which render only after it, find the address in place.
  setBaseUrl(address);
  const session = consumerSessionFromResponse(await signIn('CUSTOMER'));
  const device = () => ({ label: 'Gallery', platform: 'web' });
  // Needs the session first, because the kit's requests are bound to its token.
  configureAccountKit({ app: 'CUSTOMER', request: requestAs(address, session.token), device });
  return session;
}
