import { useState } from 'react';

/** The way through a list whose pages only name the next one. */
export function usePageStack() {
  const [cursors, setCursors] = useState<readonly string[]>([]);
  return {
    /** None on the first page. */
    cursor: cursors.at(-1),
    isFirst: cursors.length === 0,
    open: (next: string) => setCursors([...cursors, next]),
    goBack: () => setCursors(cursors.slice(0, -1)),
  };
}
