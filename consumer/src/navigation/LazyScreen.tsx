import { type ComponentType, lazy, Suspense, useState } from 'react';
import type { ConsumerScreen, ConsumerScreenProps } from './ConsumerScreen';
import type { ConsumerRoute } from './routes';

type Load = ConsumerScreen<ConsumerRoute>['load'];

interface LazyScreenProps extends ConsumerScreenProps {
  load: Load;
}

/** A screen that is brought in when it is first drawn. */
export function LazyScreen({ load, ...props }: LazyScreenProps) {
  // Kept for as long as this one is shown, so that a failure reaches the error view before the next try.
  const [{ Screen }] = useState(() => screenOf(load));
  return (
    <Suspense>
      <Screen {...props} />
    </Suspense>
  );
}

interface Loaded {
  Screen: ComponentType<ConsumerScreenProps>;
}

const screens = new Map<Load, Loaded>();

function screenOf(load: Load): Loaded {
  const known = screens.get(load);
  if (known) return known;
  // `lazy` alone would keep a failure for ever.
  const Screen = lazy(async () => {
    try {
      return { default: await load() };
    } catch (error) {
      screens.delete(load);
      throw error;
    }
  });
  screens.set(load, { Screen });
  return { Screen };
}
