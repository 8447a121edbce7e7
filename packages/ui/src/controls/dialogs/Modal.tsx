import { type ComponentProps, useContext, useId, useLayoutEffect } from 'react';
import { Modal as PlatformModal } from 'react-native';
import { DialogsBesideContext } from './DialogsBeside';

/** The layer that every dialog and pop-up list stands on: the platform's own. In a list, it is drawn beside the list. */
export function Modal(props: ComponentProps<typeof PlatformModal>) {
  const beside = useContext(DialogsBesideContext);
  const id = useId();
  const layer = <PlatformModal {...props} />;
  useLayoutEffect(() => beside?.put(id, layer));
  useLayoutEffect(() => () => beside?.remove(id), [beside, id]);
  return beside ? null : layer;
}
