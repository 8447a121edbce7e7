import { isInFront, LoadError, ScreenContainer, TapShield, useLazyPart, useSafeInsets } from '@marevo/ui';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { useMerchantTools } from '../navigation/MerchantTools';
import type { WholesaleRoute, WholesaleRouteParams } from '../navigation/routes';
import type { WholesaleScreen, WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { PageNoticeFrame } from '../shared/PageNotice';
import { WHOLESALE_SCREENS } from './wholesaleScreens';

const Stack = createNativeStackNavigator<WholesaleRouteParams>();

// Each screen is given the route that it is registered under.
const SCREENS = (Object.entries(WHOLESALE_SCREENS) as [WholesaleRoute, WholesaleScreen<WholesaleRoute>][]).map(
  ([name, { load }]) => (
    <Stack.Screen key={name} name={name}>
      {(props) => <LoadedScreen {...props} load={load} />}
    </Stack.Screen>
  ),
);

function LoadedScreen({ load, ...props }: WholesaleScreenProps & Pick<WholesaleScreen<WholesaleRoute>, 'load'>) {
  const { part: Screen, failure } = useLazyPart(load);
  if (Screen) return <Screen {...props} />;
  return failure ? <LoadError {...failure} /> : null;
}

interface FrameProps {
  route: { params?: object };
  children: ReactNode;
}

/** Keeps a screen clear of the phone's navigation bar, since nothing else stands below it. */
function ScreenFrame({ children }: { children: ReactNode }) {
  return (
    <PageNoticeFrame>
      <ScreenContainer bottomInset={useSafeInsets().bottom}>{children}</ScreenContainer>
    </PageNoticeFrame>
  );
}

/** Begins anew for each record: what was typed for one would otherwise stand on the next. */
const frame = ({ route, children }: FrameProps) => (
  <Fragment key={JSON.stringify(route.params)}>
    <ScreenFrame>{children}</ScreenFrame>
    <TapShield />
  </Fragment>
);

type StackRouter = NonNullable<ComponentProps<typeof Stack.Navigator>['UNSTABLE_router']>;

/** A second tap opens no second screen. A page that opens itself stands on another tab by now, and begins anew. */
const openOnce: StackRouter = (router) => ({
  getStateForAction: (state, action, options) => {
    if (action.type !== 'PUSH' || !isInFront(action.payload as { name: string; params?: object }, state)) {
      return router.getStateForAction(state, action, options);
    }
    const isOwnTap = action.source === state.routes[state.index]?.key;
    return isOwnTap ? router.getStateForAction(state, { ...action, type: 'REPLACE' }, options) : state;
  },
});

/** The screens of the feature set, one above the other. Each draws its own title and way back. */
export function WholesaleStack() {
  const { screens = {} } = useMerchantTools();
  return (
    <Stack.Navigator
      initialRouteName="Wholesale"
      screenOptions={{ headerShown: false }}
      screenLayout={frame}
      UNSTABLE_router={openOnce}
    >
      {SCREENS}
      {Object.entries(screens).map(([name, MerchantScreen]) => (
        <Stack.Screen key={name} name={name as WholesaleRoute}>
          {({ route }) => <MerchantScreen route={route} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
