import { type AssistedCommerceProps, errorMessage } from '@marevo/ui';
import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { AreaPrompt } from './areaQuestion';
import { openAssistedSession } from './openAssistedSession';

type Start = 'waiting' | 'open' | 'ending' | { error: string };

/** The assisted session for as long as the screen stands, and the question for an area that waits for an answer. */
export function useAssistedSession(
  { context, agentToken, apiBase, onExit }: Omit<AssistedCommerceProps, 'name' | 'orderNumbers'>,
  queries: QueryClient,
) {
  const [start, setStart] = useState<Start>('waiting');
  const [areaPrompt, showAreaPrompt] = useState<AreaPrompt | null>(null);
  const { id, membership_id, customer_id, expires_at } = context;

  useEffect(() => {
    try {
      const customer = { id, membership_id, customer_id, expires_at };
      const close = openAssistedSession({
        context: customer,
        agentToken,
        apiBase,
        onExit,
        queries,
        showAreaPrompt,
        onEnding: () => setStart('ending'),
      });
      setStart('open');
      return close;
    } catch (error) {
      setStart({ error: errorMessage(error) });
      return undefined;
    }
  }, [id, membership_id, customer_id, expires_at, agentToken, apiBase, onExit, queries]);

  return { start, areaPrompt };
}
