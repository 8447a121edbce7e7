import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { WholesaleRoute, WholesaleRouteParams } from './routes';

export type WholesaleNavigation = NativeStackNavigationProp<WholesaleRouteParams>;

export type WholesaleScreenProps<Route extends WholesaleRoute = WholesaleRoute> = NativeStackScreenProps<
  WholesaleRouteParams,
  Route
>;

/** How a room registers a screen, in its `screens.ts`. */
export interface WholesaleScreen<Route extends WholesaleRoute> {
  /** Brings in the screen when it is first opened. */
  load: () => Promise<ComponentType<WholesaleScreenProps<Route>>>;
}

export type WholesaleScreens = { [Route in WholesaleRoute]: WholesaleScreen<Route> };
