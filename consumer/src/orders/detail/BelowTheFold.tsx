import { type ReactNode, useDeferredValue } from 'react';

/** Parts of a long page that nobody sees at first. They are drawn after what stands above, and hold up no tap. */
export function BelowTheFold({ children }: { children: ReactNode }) {
  const isTime = useDeferredValue(true, false);
  return isTime ? children : null;
}
