import type { ConsumerNavigation } from './ConsumerScreen';
import type { ConsumerRoute, ConsumerRouteParams } from './routes';

/** A screen and its parameters: where a tile, a shortcut or a row leads. */
export type ScreenTarget = {
  [Route in ConsumerRoute]: undefined extends ConsumerRouteParams[Route]
    ? { route: Route; params?: ConsumerRouteParams[Route] }
    : { route: Route; params: ConsumerRouteParams[Route] };
}[ConsumerRoute];

/**
 * Leads to a screen that a table or a record names; one that shows the same already comes back to the front. If you
 * know the screen as you write, call `navigation.navigate` itself.
 */
export function openScreen(navigation: Pick<ConsumerNavigation, 'navigate'>, { route, params }: ScreenTarget): void {
  // The type of a target makes sure that the parameters fit the route, which `navigate` can't see here.
  const navigate = navigation.navigate as (route: ConsumerRoute, params?: object) => void;
  navigate(route, params);
}
