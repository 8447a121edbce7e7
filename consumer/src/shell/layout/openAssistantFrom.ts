/*
 * Pushes the assistant that fits the screen in front, so that going back returns to that screen.
 */
import { StackActions } from '@react-navigation/native';
import type { ConsumerContainer } from '../../navigation/ConsumerScreen';
import { assistantTargetFor } from '../../verticals/assistantTargetFor';
import { showAssistantFab } from './floatingControls';

/** Opens the assistant above the screen in front. */
export function openAssistantFrom(navigation: ConsumerContainer, activeRoute: string | undefined): void {
  // Read at the moment of the call, with its params; `activeRoute` serves only when the navigator
  // has no current route.
  const { name, params } = navigation.getCurrentRoute() ?? { name: activeRoute, params: undefined };
  if (!showAssistantFab(name)) return;
  const target = assistantTargetFor(name, params);
  navigation.dispatch(StackActions.push(target.route, target.params));
}
