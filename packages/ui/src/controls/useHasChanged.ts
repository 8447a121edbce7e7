import { useState } from 'react';

/** Whether `value` has changed since it was first drawn: what stands on a page that opens is not read out. */
export function useHasChanged(value: unknown): boolean {
  const [first] = useState(value);
  const [hasChanged, setHasChanged] = useState(false);
  if (value !== first && !hasChanged) setHasChanged(true);
  return hasChanged;
}
