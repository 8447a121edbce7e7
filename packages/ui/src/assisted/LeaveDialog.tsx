import type { ReactNode } from 'react';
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
