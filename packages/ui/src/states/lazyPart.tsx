import { type ComponentType, createElement } from 'react';
import { useLazyPart } from '../controls/useLazyPart';
import { BusyView } from './BusyView';
import { LoadError } from './LoadError';

/** A component of another file that is loaded when it is first shown. */
export function lazyPart<Name extends string, Props extends object>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<Props>>>,
): ComponentType<Props> {
  const loadPart = async () => (await load())[name];
  return (props) => <LazyPart load={loadPart} props={props} />;
}

interface LazyPartProps<Props> {
  load: () => Promise<ComponentType<Props>>;
  props: Props;
}

function LazyPart<Props extends object>({ load, props }: LazyPartProps<Props>) {
  const { part, failure } = useLazyPart(load);
  if (part) return createElement(part, props);
  return failure ? <LoadError {...failure} /> : <BusyView />;
}
