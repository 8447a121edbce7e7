import { useCallback, useState } from 'react';
import type { RegisterBusinessAssistant } from '../../business/BusinessAssistantEntryContext';

/** What opens the assistant of the business in front. The latest registration holds. */
export function useBusinessAssistantEntry() {
  const [entry, setEntry] = useState<{ open: () => void }>();
  const register = useCallback<RegisterBusinessAssistant>((open) => {
    const mine = { open };
    setEntry(mine);
    return () => setEntry((current) => (current === mine ? undefined : current));
  }, []);
  return { open: entry?.open, register };
}
