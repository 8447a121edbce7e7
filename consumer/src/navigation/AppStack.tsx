import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentProps, useCallback } from 'react';
import type { ConsumerScreen } from './ConsumerScreen';
import { CONSUMER_SCREENS } from './consumerScreens';
import { LazyScreen } from './LazyScreen';
import { paramsOf } from './params/paramRules';
import type { ConsumerRoute, ConsumerRouteParams } from './routes';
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
      <ScreenFrame key={recordOn(route)} route={route} navigation={navigation} assisted={assisted}>
        {children}
      </ScreenFrame>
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

/** Going back to an open screen may bring it another record, to which nothing typed or chosen for the first belongs. */
function recordOn({ name, params }: { name: ConsumerRoute; params?: object }): string {
  const { ids = [] }: { ids?: readonly string[] } = CONSUMER_SCREENS[name];
  return JSON.stringify(ids.map((id) => paramsOf(params)[id]));
}

/** `navigate` closes what lies above a screen that is open already, in place of opening it a second time. */
const backToOpenScreens = <Action extends NavigationAction>(
  router: Router<StackNavigationState<ConsumerRouteParams>, Action>,
): Partial<typeof router> => ({
  getStateForAction: (state, action, options) =>
    router.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});
