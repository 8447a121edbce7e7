import { IntoView, useBackCloses } from '@marevo/ui';
import { Fragment, useState } from 'react';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import type { Management } from './useManagement';

/** Something new, what is done about one record, or the record that the user has just looked at. */
type Opened = { part: 'NEW' } | { part: 'CHANGE' | 'QUESTION' | 'SEEN'; id: string };

/** What a row of the list gets, to show and to change what is open. */
export interface OpenableRow {
  /** Whether the row asks the user to confirm that the record is to end. */
  isAsking: boolean;
  onChange: () => void;
  onAsk: () => void;
  onClose: () => void;
}

/**
 * What is open in a list, one thing at a time. The phone's back button closes it, and deletes nothing that was typed
 * for something new.
 */
export function useOneOpen({ busy, forgetOutcome }: Management, hasBegun: boolean) {
  const { isOpen } = useOpenBusiness();
  const [opened, setOpened] = useState<Opened | undefined>(hasBegun ? { part: 'NEW' } : undefined);
  const open = (next: Opened) => {
    forgetOutcome();
    setOpened(next);
  };
  const close = () => {
    forgetOutcome();
    setOpened(opened && 'id' in opened ? { part: 'SEEN', id: opened.id } : undefined);
  };
  const closeUnlessBusy = () => {
    if (!busy) close();
  };
  useBackCloses(isOpen && opened !== undefined && opened.part !== 'SEEN' && closeUnlessBusy);
  const idOf = (part: Opened['part']) => (opened?.part === part && 'id' in opened ? opened.id : undefined);
  return {
    isNew: opened?.part === 'NEW',
    changedId: idOf('CHANGE'),
    openNew: () => open({ part: 'NEW' }),
    close,
    /** What a row is drawn in: the one that the user just looked at comes back into view. */
    placeOf: (id: string) => (idOf('SEEN') === id ? IntoView : Fragment),
    rowOf: (id: string): OpenableRow => ({
      isAsking: idOf('QUESTION') === id,
      onChange: () => open({ part: 'CHANGE', id }),
      onAsk: () => open({ part: 'QUESTION', id }),
      onClose: close,
    }),
  };
}
