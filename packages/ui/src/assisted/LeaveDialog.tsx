import { type ReactNode, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { ConfirmDialog } from '../controls/dialogs/ConfirmDialog';

interface LeaveDialogProps {
  open: boolean;
  /** What goes with the screen. */
  children?: ReactNode;
  onLeave: () => void;
  onStay: () => void;
}

export const LeaveDialog = ({
  open,
  children = 'What you have not saved will be lost.',
  onLeave,
  onStay,
}: LeaveDialogProps) => (
  <ConfirmDialog
    open={open}
    title="Leave without saving?"
    body={children}
    confirmLabel="Leave"
    confirmVariant="danger"
    onConfirm={onLeave}
    onCancel={onStay}
  />
);

/** What gives up the unsaved of each screen, and what its user is told of that. */
const unsaved = new Map<() => void, string | undefined>();
const watchers = new Set<() => void>();

const tellWatchers = () => {
  for (const tell of watchers) tell();
};

/** Answers how to take it back. */
function addUnsaved(giveUp: () => void, text?: string): () => void {
  unsaved.set(giveUp, text);
  tellWatchers();
  return () => {
    unsaved.delete(giveUp);
    tellWatchers();
  };
}

/**
 * Has the way out of an assisted session ask first, for as long as a screen holds something unsaved. Whoever leaves gives
 * that up, also where it would outlive the screen; when the time runs out it is kept.
 */
export function useUnsavedWork(isUnsaved: boolean, onLeave?: () => void, text?: string): void {
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(() => {
    if (!isUnsaved) return;
    return addUnsaved(() => leave(), text);
  }, [isUnsaved, text]);
}

/** The same for a tap that sends something only after a last look, until that look is over. */
export function unsentDuring<Seen>(look: Promise<Seen>): Promise<Seen> {
  const forget = addUnsaved(() => undefined, NOT_SENT);
  look.then(forget, forget);
  return look;
}

const NOT_SENT = 'What you have just tapped is not sent yet. If you leave now, it will not be.';

export const hasUnsavedWork = (): boolean => unsaved.size > 0;

export const giveUpUnsavedWork = (): void => {
  for (const giveUp of unsaved.keys()) giveUp();
};

/** What goes with the shop, where one screen knows it better. It may go out while its user is asked. */
export const useUnsavedText = (): string | undefined => useSyncExternalStore(watch, unsavedText);

function watch(tell: () => void): () => void {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

function unsavedText(): string | undefined {
  if (unsaved.size === 0) return NOTHING_WAITS;
  return unsaved.size === 1 ? [...unsaved.values()][0] : undefined;
}

const NOTHING_WAITS = 'Nothing waits to be sent any more. Tap "Cancel" to see what came of your last tap.';
