import { CONSUMER_SCREENS } from '../consumerScreens';
import type { ConsumerRoute } from '../routes';

/** Whether a screen can open with these parameters. */
export const validScreenParams = (route: ConsumerRoute, params: unknown): boolean =>
  CONSUMER_SCREENS[route].accepts?.(params) ?? true;
