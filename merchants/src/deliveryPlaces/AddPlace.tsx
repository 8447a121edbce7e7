import { Button } from '@marevo/ui';
import { useState } from 'react';
import { NewPlaceForm } from './NewPlaceForm';
import { useNewPlace } from './useNewPlace';

interface AddPlaceProps {
  disabled: boolean;
  onSaved: () => void;
}

/** Unfolds the form for a new place where one has to be chosen. It closes once the place is saved. */
export function AddPlace({ disabled, onSaved }: AddPlaceProps) {
  const form = useNewPlace();
  // Open from the start if there is an unsaved place, so that the user sees it, and what became of it.
  const [isOpen, setIsOpen] = useState(form.isOpen);
  return (
    <>
      <Button
        block
        variant="secondary"
        icon="location"
        expanded={isOpen}
        disabled={disabled}
        onPress={() => setIsOpen(!isOpen)}
      >
        {isOpen ? 'Hide new place' : 'Add another place'}
      </Button>
      {isOpen && <NewPlaceForm form={form} disabled={disabled} onSaved={onSaved} close={() => setIsOpen(false)} />}
    </>
  );
}
