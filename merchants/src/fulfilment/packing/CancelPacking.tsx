/*
 * Puts a question between the "Undo packing" button and the call of `onCancel`. The first press
 * only swaps the button for the question, and either answer swaps it back.
 */
import { Button, Question } from '@marevo/ui';
import { useState } from 'react';

interface CancelPackingProps {
  disabled: boolean;
  busy?: boolean;
  onCancel: () => void;
}

/** Takes back that goods were packed. */
export function CancelPacking({ disabled, busy = false, onCancel }: CancelPackingProps) {
  const [isAsked, setIsAsked] = useState(false);
  if (!isAsked) {
    return (
      <Button block variant="secondary" disabled={disabled} loading={busy} onPress={() => setIsAsked(true)}>
        Undo packing
      </Button>
    );
  }
  return (
    <Question
      plain
      title="Undo this packing record? Only do this if the goods have not been handed over."
      yes="Yes, undo packing"
      no="Keep it"
      variant="secondary"
      disabled={disabled}
      busy={busy}
      onYes={() => {
        // Closing the question brings the button back, which then shows through `busy` that the
        // undoing is running.
        setIsAsked(false);
        onCancel();
      }}
      onNo={() => setIsAsked(false)}
    />
  );
}
