import { useBackCloses } from '@marevo/ui';
import { useState } from 'react';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import type { Management } from './useManagement';

/** Something new, what is done about one record, or the record that the user has just looked at. */
type Opened = { part: 'NEW' } | { part: 'CHANGE' | 'QUESTION' | 'SEEN'; id: string };

/**
 * What stands open in a list, one thing at a time. The phone's own way back closes it, and takes nothing away from
 * something new that was begun.
 */
export function useOneOpen({ busy, forgetOutcome }: Management, hasBegun: boolean) {
  const { isOpen } = useOpenBusiness();
  const [opened, setOpened] = useState<Opened | undefined>(hasBegun ? { part: 'NEW' } : undefined);
  const open = (next: Opened) => {
    forgetOutcome();
    setOpened(next);
  };
  const close = () => setOpened(opened && 'id' in opened ? { part: 'SEEN', id: opened.id } : undefined);
  const closeUnlessBusy = () => {
    if (!busy) close();
  };
  useBackCloses(isOpen && opened !== undefined && opened.part !== 'SEEN' && closeUnlessBusy);
  return {
    isNew: opened?.part === 'NEW',
    idOf: (part: Opened['part']) => (opened?.part === part && 'id' in opened ? opened.id : undefined),
    openNew: () => open({ part: 'NEW' }),
    change: (id: string) => open({ part: 'CHANGE', id }),
    ask: (id: string) => open({ part: 'QUESTION', id }),
    close,
  };
}
