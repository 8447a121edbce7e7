import { type ComponentProps, useContext, useId, useLayoutEffect } from 'react';
import { Modal as PlatformModal } from 'react-native';
import { ClosedContext } from '../../surroundings/ClosedContext';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { DialogsBesideContext } from './DialogsBeside';
import { TapShield } from './TapShield';
import { useDialogBack } from './useDialogBack';

/**
 * The layer that every dialog and pop-up list stands on: the platform's own, which takes no second tap of the one that
 * opened it. In a list, it is drawn beside the list.
 */
export function Modal({ children, ...props }: ComponentProps<typeof PlatformModal>) {
  const beside = useContext(DialogsBesideContext);
  const id = useId();
  useDialogBack(props);
  const layer = (
    <PlatformModal {...props}>
      <PageScrollContext value={NO_SCROLLING}>
        {/* The part of the page that it belongs to may close meanwhile. */}
        <ClosedContext value={false}>{children}</ClosedContext>
        <TapShield />
      </PageScrollContext>
    </PlatformModal>
  );
  useLayoutEffect(() => beside?.put(id, layer));
  useLayoutEffect(() => () => beside?.remove(id), [beside, id]);
  return beside ? null : layer;
}
