import { useState } from 'react';

/** The request forms of a section. One is shown; another one that was begun keeps what stands in it. */
export function useReturnForms() {
  const [begun, setBegun] = useState<readonly string[]>([]);
  const [shown, setShown] = useState<string>();
  return {
    begun,
    shown,
    open: (itemId: string) => {
      setBegun((ids) => (ids.includes(itemId) ? ids : [...ids, itemId]));
      setShown(itemId);
    },
    close: (itemId: string) => {
      setBegun((ids) => ids.filter((id) => id !== itemId));
      setShown((id) => (id === itemId ? undefined : id));
    },
  };
}
