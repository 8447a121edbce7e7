import type { ConsumerRoute } from '../navigation/routes';
import { CONSUMER_SCREENS } from './consumerScreens';

/** Whether a screen can open with these parameters. */
export const validScreenParams = (route: ConsumerRoute, params: unknown): boolean =>
  CONSUMER_SCREENS[route].accepts?.(params) ?? true;
