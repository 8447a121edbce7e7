import { isAssistedCommerce } from '../api/clientSession';
import { ASSISTED_ROUTES, type ConsumerRoute } from '../navigation/routes';

/** Whether a screen opens for whoever shops now. What can only lead to a closed one is not offered. */
export const isRouteOpen = (route: ConsumerRoute, assisted = isAssistedCommerce()): boolean =>
  !assisted || ASSISTED_ROUTES.has(route);
