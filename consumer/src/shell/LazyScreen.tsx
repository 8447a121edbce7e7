import { LoadError, useLazyPart } from '@marevo/ui';
import type { ConsumerScreen, ConsumerScreenProps } from '../navigation/ConsumerScreen';
import type { ConsumerRoute } from '../navigation/routes';

interface LazyScreenProps extends ConsumerScreenProps {
  load: ConsumerScreen<ConsumerRoute>['load'];
}

/** A screen that is brought in when it is first drawn. */
export function LazyScreen({ load, ...props }: LazyScreenProps) {
  const { part: Screen, failure } = useLazyPart(load);
  if (Screen) return <Screen {...props} />;
  return failure ? <LoadError {...failure} /> : null;
}
