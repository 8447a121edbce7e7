import type { ReactNode } from 'react';
import { ConfirmDialog } from '../controls/dialogs/ConfirmDialog';

interface LeaveDialogProps {
  open: boolean;
  title?: string;
  /** What is lost with the screen. */
  children?: ReactNode;
  onLeave: () => void;
  onStay: () => void;
}

export const LeaveDialog = ({
  open,
  title = 'Leave without saving?',
  children = 'What you have not saved will be lost.',
  onLeave,
  onStay,
}: LeaveDialogProps) => (
  <ConfirmDialog
    open={open}
    title={title}
    body={children}
    confirmLabel="Leave"
    confirmVariant="danger"
    onConfirm={onLeave}
    onCancel={onStay}
  />
);
