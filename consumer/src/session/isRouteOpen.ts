import { isAssistedCommerce } from '../api/clientSession';
import { ASSISTED_ROUTES, type ConsumerRoute } from '../navigation/routes';

/** Whether a screen is open to the user: to agents, most are not. What only leads to a closed one is not offered. */
export const isRouteOpen = (route: ConsumerRoute, assisted = isAssistedCommerce()): boolean =>
  !assisted || ASSISTED_ROUTES.has(route);
