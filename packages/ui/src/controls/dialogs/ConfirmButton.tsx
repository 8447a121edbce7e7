import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { Button, type ButtonVariant } from '../buttons/Button';
import { ConfirmDialog } from './ConfirmDialog';

interface ConfirmButtonProps extends ComponentProps<typeof Button> {
  confirm: { title: string; body: ReactNode; confirmLabel?: string; confirmVariant?: ButtonVariant };
}

/** A button that asks before it acts. */
export function ConfirmButton({ confirm, onPress, ...button }: ConfirmButtonProps) {
  const [open, setOpen] = useState(false);
  // A ref, since a second tap on the answer may come before the dialog is redrawn.
  const unanswered = useRef(false);
  const ask = () => {
    unanswered.current = true;
    setOpen(true);
  };
  const confirmed = () => {
    if (!unanswered.current) return;
    unanswered.current = false;
    setOpen(false);
    onPress?.();
  };
  return (
    <>
      <Button {...button} onPress={ask} />
      <ConfirmDialog
        open={open}
        title={confirm.title}
        body={confirm.body}
        confirmLabel={confirm.confirmLabel}
        confirmVariant={confirm.confirmVariant ?? 'danger'}
        onConfirm={confirmed}
        onCancel={() => setOpen(false)}
      />
    </>
  );
}
