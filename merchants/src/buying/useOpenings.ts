import { useState } from 'react';

/** Counts how often the screen was opened with parameters, so that the same tab can be asked for again. */
export function useOpenings(params: object | undefined): number {
  const [last, setLast] = useState({ params, count: 0 });
  if (last.params === params) return last.count;
  const next = { params, count: last.count + 1 };
  setLast(next);
  return next.count;
}
