import { useEffect, useState } from 'react';
import { markMemorySeen } from '../../api/calls/memory';
import type { AssistantMemory } from '../../records/assistant/memory';

/**
 * The habits that were new when the section opened. They stay marked until it closes, though the server is told at once
 * that the customer has seen them.
 */
export function useNewItems(memory: AssistantMemory | undefined, refetch: () => Promise<unknown>): ReadonlySet<string> {
  const [found, setFound] = useState<ReadonlySet<string>>();
  if (memory && !found) {
    const fresh = memory.items.filter(({ type, is_new }) => type === 'inferred' && is_new);
    setFound(new Set(fresh.map(({ id }) => id)));
  }
  const hasNew = Boolean(found?.size);
  useEffect(() => {
    if (hasNew) markMemorySeen().then(refetch, () => undefined);
  }, [hasNew, refetch]);
  return found ?? NONE;
}

const NONE: ReadonlySet<string> = new Set();
