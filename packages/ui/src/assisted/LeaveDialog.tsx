import { type ReactNode, useEffect } from 'react';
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

const unsaved = new Set<object>();

/** Has the way out of an assisted session ask first, for as long as a screen holds something unsaved. */
export function useUnsavedWork(isUnsaved: boolean): void {
  useEffect(() => {
    if (!isUnsaved) return;
    const screen = {};
    unsaved.add(screen);
    return () => void unsaved.delete(screen);
  }, [isUnsaved]);
}

export const hasUnsavedWork = (): boolean => unsaved.size > 0;
