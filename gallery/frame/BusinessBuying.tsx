/*
 * Signs somebody in and then shows the wholesale screens to them, either as an agent who assists a
 * business or as a member of it. `SignIn` fetches the session through the shared query client and
 * picks the providers by the kind of session that comes back. The screens inside are rendered only
 * once that session is there. For a member, the selling page is also swapped for one that adds the
 * shop's orders and requests around the usual section.
 */
import {
  AssistedWholesaleAuthProvider,
  AuthProvider,
  beginAssistedWholesale,
  getBaseUrl,
  initializeMerchantClient,
  MERCHANT_TOOLS,
  type MerchantTools,
  MerchantToolsContext,
  SellerPriceRequests,
  SellerProcurementCards,
  setBaseUrl,
  useAuth,
  useIsFocused,
  WholesaleNavigator,
} from '@marevo/merchants/parts';
import {
  type AssistanceContext,
  LoadError,
  LoadingSkeleton,
  merchantsTheme,
  startNetworkMonitor,
  ThemeProvider,
} from '@marevo/ui';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { MerchantMenus } from './MerchantMenus';
import { openCustomer } from './openCustomer';
import { ShopOrders } from './ShopOrders';
import { useWatchedOrders } from './useWatchedOrders';

/**
 * One client for the whole module: the screens read through it, and `LoggedIn` hands the same one
 * to `useWatchedOrders`.
 */
const queries = assistedQueries();

interface BusinessSessionProps {
  /** Whether an agent buys for the business; otherwise one of its own members does. */
  assisted: boolean;
  children: ReactNode;
}

/** Signs in somebody who buys wholesale for the first customer on an agent's list. */
export const BusinessSession = ({ assisted, children }: BusinessSessionProps) => (
  <ThemeProvider theme={merchantsTheme}>
    <QueryClientProvider client={queries}>
      <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={getBaseUrl}>
        <SignIn assisted={assisted}>{children}</SignIn>
      </CategoryPicturesProvider>
    </QueryClientProvider>
  </ThemeProvider>
);

interface BusinessBuyingProps extends Pick<BusinessSessionProps, 'assisted'> {
  initialState: ComponentProps<typeof WholesaleNavigator>['initialState'];
}

/** The wholesale side as an agent or a member of the business sees it. */
export const BusinessBuying = ({ assisted, initialState }: BusinessBuyingProps) => (
  <BusinessSession assisted={assisted}>
    {assisted ? <WholesaleNavigator initialState={initialState} /> : <MerchantMenus initialState={initialState} />}
  </BusinessSession>
);

type Session = Parameters<ReturnType<typeof useAuth>['login']>[0];

const reload = () => window.location.reload();

/**
 * A copy, so that `MERCHANT_TOOLS.SellSection` remains the usual section. `SellingPage` renders
 * that one; if it took the section from `TOOLS`, it would render itself without end.
 */
const TOOLS: MerchantTools = { ...MERCHANT_TOOLS, SellSection: SellingPage };

function SellingPage({ focused, initialTab }: ComponentProps<NonNullable<MerchantTools['SellSection']>>) {
  const isInFront = useIsFocused();
  // If an order was opened by its address, this page lies below it, and reads nothing before somebody goes back to it.
  const [wasInFront, setWasInFront] = useState(isInFront);
  // Setting state while rendering makes React render again at once. The flag only ever turns true:
  // a page that starts behind an order shows nothing, appears when somebody goes back to it, and
  // stays when it is covered again.
  if (isInFront && !wasInFront) setWasInFront(true);
  if (!wasInFront) return null;
  return (
    <>
      {!focused && <ShopOrders />}
      {MERCHANT_TOOLS.SellSection && <MERCHANT_TOOLS.SellSection focused={focused} initialTab={initialTab} />}
      {!focused && <OrdersOfShop />}
    </>
  );
}

/** In the merchants' own app, these cards stand among the orders. */
const OrdersOfShop = () => (
  <>
    <SellerProcurementCards />
    <SellerPriceRequests />
  </>
);

/**
 * The key holds `assisted`, so an agent's and a member's sign-in are cached apart.
 */
function SignIn({ assisted, children }: BusinessSessionProps) {
  const { data: business, error } = useQuery({
    queryKey: ['sign-in', assisted],
    queryFn: (): Promise<AssistanceContext | Session> => (assisted ? openForAgent() : openForMember()),
    // Never signs in again, even when a screen reads everything anew.
    staleTime: 'static',
  });
  if (error) return <LoadError error={error} />;
  if (!business) return <LoadingSkeleton />;
  // Only a member's session has a `token` of its own here. An agent's token went to
  // `beginAssistedWholesale` instead, and what comes back is the context, with its id and expiry.
  return 'token' in business ? (
    <MerchantToolsContext value={TOOLS}>
      <AuthProvider>
        <LoggedIn session={business}>{children}</LoggedIn>
      </AuthProvider>
    </MerchantToolsContext>
  ) : (
    <AssistedWholesaleAuthProvider scope={business.id} expiresAt={business.expires_at} onExit={reload}>
      {children}
    </AssistedWholesaleAuthProvider>
  );
}

/**
 * Holds the children back until the auth state carries the token of this very session. The login
 * runs in an effect, after the first render, so without the comparison they could start with no
 * session or with another one.
 */
function LoggedIn({ session, children }: { session: Session; children: ReactNode }) {
  const { login, session: current } = useAuth();
  useWatchedOrders(queries);
  useEffect(() => login(session), [login, session]);
  return current?.token === session.token && children;
}

const SITUATION = 'goods to sell';

/**
 * The order matters: `assist` yields the context whose id `beginAssistedWholesale` needs, and both
 * are done before the query resolves and any child renders.
 */
async function openForAgent(): Promise<AssistanceContext> {
  const { address, token, assist } = await openCustomer(SITUATION);
  const context = await assist();
  beginAssistedWholesale(token, context.id, address);
  startNetworkMonitor(() => fetch(`${address}/health`));
  return context;
}

/**
 * The page's query may name the customer in `customer`; without it, an empty string is passed on.
 */
async function openForMember(): Promise<Session> {
  const { address, signIn } = await openCustomer(
    SITUATION,
    new URLSearchParams(window.location.search).get('customer') ?? '',
  );
  // The address is known only now, which is why `BusinessSession` passes `getBaseUrl` itself and
  // not its result.
  setBaseUrl(address);
  initializeMerchantClient();
  const { token, actor, expiresAt } = (await signIn('MERCHANT')) as {
    token: string;
    actor: { type: string; id: string };
    expiresAt: string;
  };
  // Renames the fields of the answer to those that `login` takes: the actor's id becomes
  // `merchantId`, and its type `actorType`.
  return { token, merchantId: actor.id, expiresAt, actorType: actor.type };
}
