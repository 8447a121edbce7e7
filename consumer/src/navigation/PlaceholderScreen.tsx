/*
 * Tells the customer that a part is not ready, with a button back where nothing else offers one.
 */
import { EmptyState } from '@marevo/ui';
import type { ConsumerScreenProps } from './ConsumerScreen';
import { backOr, hasShellBack } from './params/shellBack';

/** Stands where a screen will be. */
export function PlaceholderScreen({ route, navigation }: ConsumerScreenProps) {
  // Home takes over when no screen lies below.
  const back = () => backOr(navigation, () => navigation.navigate('Home'));
  // The frame draws a way back on `hasShellBack` routes, so a button here would double it.
  const hasWayBack = route.name === 'Home' || hasShellBack(route.name);
  return (
    <EmptyState
      icon="help"
      title="This part is not ready yet"
      description="You can go back and continue shopping."
      action={hasWayBack ? undefined : { label: 'Back', onPress: back }}
    />
  );
}
