import { type ComponentType, lazy } from 'react';

/** A component that is loaded when it is first shown. Put it inside a `Suspense`. */
export function lazyPart<Name extends string, Props>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<Props>>>,
) {
  return lazy<ComponentType<Props>>(async () => ({ default: (await load())[name] }));
}
