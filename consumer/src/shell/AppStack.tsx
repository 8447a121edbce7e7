import { isInFront, LoadError, TapShield, useLazyPart } from '@marevo/ui';
import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentProps, useCallback, useDeferredValue, useState } from 'react';
import type { ConsumerScreen, ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { paramsOf } from '../navigation/params/paramRules';
import type { ConsumerRoute, ConsumerRouteParams } from '../navigation/routes';
import { CONSUMER_SCREENS } from './consumerScreens';
import { ScreenFrame } from './ScreenFrame';

const Stack = createNativeStackNavigator<ConsumerRouteParams>();

type NavigatorProps = ComponentProps<typeof Stack.Navigator>;

// Each screen is given the route that it is registered under.
const SCREENS = (Object.entries(CONSUMER_SCREENS) as [ConsumerRoute, ConsumerScreen<ConsumerRoute>][]).map(
  ([name, { load }]) => (
    <Stack.Screen key={name} name={name}>
      {(props) => <LazyScreen {...props} load={load} />}
    </Stack.Screen>
  ),
);

interface AppStackProps {
  /** An agent is shopping for the customer: most screens stay shut. */
  assisted?: boolean;
}

/** All screens of the feature set, one above the other. */
export function AppStack({ assisted = false }: AppStackProps) {
  const frame = useCallback<NonNullable<NavigatorProps['screenLayout']>>(
    ({ route, navigation, children }) => (
      <>
        <ScreenFrame route={route} navigation={navigation} assisted={assisted}>
          {children}
        </ScreenFrame>
        <TapShield />
      </>
    ),
    [assisted],
  );
  return (
    <Stack.Navigator
      initialRouteName="Home"
      screenOptions={{ headerShown: false }}
      screenLayout={frame}
      UNSTABLE_router={backToOpenScreens}
    >
      {SCREENS}
    </Stack.Navigator>
  );
}

interface Target {
  name: ConsumerRoute;
  params?: object;
}

/** Whether `navigate` means this open screen: it shows the same record or, without one, has the same parameters. */
function isMeant(open: Target, { name, params }: Target): boolean {
  const { ids }: { ids?: readonly string[] } = CONSUMER_SCREENS[name];
  const valuesIn = (given: unknown) => (ids ?? Object.keys(paramsOf(params))).map((id) => paramsOf(given)[id]);
  return open.name === name && JSON.stringify(valuesIn(open.params)) === JSON.stringify(valuesIn(params));
}

/**
 * If an open screen shows the same already, `navigate` closes what lies above it. Otherwise it opens a new one above
 * all, so that Back leads to where the user was. A `push` of the screen in front is the second half of a double tap.
 */
const backToOpenScreens = <Action extends NavigationAction>(
  router: Router<StackNavigationState<ConsumerRouteParams>, Action>,
): Partial<typeof router> => ({
  getStateForAction: (state, action, options) => {
    const target = action.payload as Target;
    if (action.type === 'PUSH' && isInFront(target, state)) return state;
    if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
    const open = state.routes.map((route) => isMeant(route, target)).lastIndexOf(true);
    if (open < 0) return router.getStateForAction(state, { ...action, type: 'PUSH' }, options);
    const upToIt = { ...state, index: open, routes: state.routes.slice(0, open + 1) };
    // Parameters that are not given stay as they are, such as the words of a search.
    return router.getStateForAction(upToIt, { ...action, payload: { ...action.payload, merge: true } }, options);
  },
});

interface LazyScreenProps extends ConsumerScreenProps {
  load: ConsumerScreen<ConsumerRoute>['load'];
}

/**
 * A screen that is loaded when it is first drawn. Its frame and its tab answer the tap at once, and the rest follows: a
 * cheap phone takes seconds to draw it. The first screen doesn't wait: while the shop opens, all else would always be
 * drawn before it.
 */
function LazyScreen({ load, ...props }: LazyScreenProps) {
  const { part: Screen, failure } = useLazyPart(load);
  const isFirst = props.navigation.getState().routes[0]?.key === props.route.key;
  const isTime = useDeferredValue(true, isFirst);
  const [openedAt] = useState(Date.now);
  if (!isTime) return null;
  if (!Screen) return failure ? <LoadError {...failure} /> : null;
  return (
    <>
      <Screen {...props} />
      <LateShield openedAt={openedAt} />
    </>
  );
}

/** If the screen comes sooner, the frame's own shield takes a second tap. */
const PROMPT_MS = 300;

/** Takes the tap of a user who has waited for a screen, and taps again just as it comes. */
function LateShield({ openedAt }: { openedAt: number }) {
  const [isLate] = useState(() => Date.now() - openedAt > PROMPT_MS);
  return isLate && <TapShield />;
}
