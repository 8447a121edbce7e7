import type { NavigationContainerRef } from '@react-navigation/native';
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ConsumerRoute, ConsumerRouteParams } from './routes';

/** `navigate` leads back to a screen that shows the same already; `push` opens one in any case. */
export type ConsumerNavigation = NativeStackNavigationProp<ConsumerRouteParams>;

/** What the frame around the stack navigates with. */
export type ConsumerContainer = NavigationContainerRef<ConsumerRouteParams>;

export type ConsumerScreenProps<Route extends ConsumerRoute = ConsumerRoute> = NativeStackScreenProps<
  ConsumerRouteParams,
  Route
>;

/** How a feature registers a screen, in the `screens.ts` of its folder. */
export interface ConsumerScreen<Route extends ConsumerRoute> {
  /** Brings in the screen when it is first opened. */
  load: () => Promise<ComponentType<ConsumerScreenProps<Route>>>;
  /** The parameters that name the record on screen. Another record opens above it, as a screen of its own. */
  ids?: readonly Extract<keyof NonNullable<ConsumerRouteParams[Route]>, string>[];
  /** Whether the screen can open with these parameters, which may come from a link. Without it, it always can. */
  accepts?: (params: unknown) => boolean;
}

export type ConsumerScreens = { [Route in ConsumerRoute]: ConsumerScreen<Route> };
