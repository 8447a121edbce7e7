import { type ComponentProps, useContext, useId, useLayoutEffect } from 'react';
import { Modal as PlatformModal } from 'react-native';
import { ClosedContext } from '../../surroundings/ClosedContext';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { DialogsBesideContext } from './DialogsBeside';
import { TapShield } from './TapShield';
import { useDialogBack } from './useDialogBack';

/**
 * The layer that every dialog and pop-up list stands on: the platform's own. The second tap of a double tap that has
 * opened it does nothing there. In a list, it is drawn beside the list.
 */
export function Modal({ children, ...props }: ComponentProps<typeof PlatformModal>) {
  const beside = useContext(DialogsBesideContext);
  const id = useId();
  useDialogBack(props);
  const layer = (
    <PlatformModal {...props}>
      <PageScrollContext value={NO_SCROLLING}>
        {/* The part of the page that the dialog belongs to may close meanwhile: the dialog still takes taps. */}
        <ClosedContext value={false}>{children}</ClosedContext>
        <TapShield />
      </PageScrollContext>
    </PlatformModal>
  );
  useLayoutEffect(() => beside?.put(id, layer));
  useLayoutEffect(() => () => beside?.remove(id), [beside, id]);
  return beside ? null : layer;
}
