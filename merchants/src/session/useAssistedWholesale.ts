import { type AssistedCommerceProps, errorMessage, startNetworkMonitor, trackedFetch } from '@marevo/ui';
import { watchExpiry } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { beginAssistedWholesale, sessionRevision } from '../api/clientSession';

/** `opening` tells one session from the next: the screens of one show nothing in another. */
type Start = { opening: number } | { error: string };

/** The assisted session for as long as the root stands; it opens anew when something that it stands on changes. */
export function useAssistedWholesale(
  { context, agentToken, apiBase, onExit }: Omit<AssistedCommerceProps, 'name'>,
  queries: QueryClient,
): Start | undefined {
  const [start, setStart] = useState<Start>();
  const { id, expires_at } = context;

  useEffect(() => {
    let close: () => void;
    try {
      close = beginAssistedWholesale(agentToken, id, apiBase);
    } catch (error) {
      setStart({ error: errorMessage(error) });
      return undefined;
    }
    startNetworkMonitor(() => trackedFetch(`${apiBase}/health`));
    setStart({ opening: sessionRevision() });
    const stopWatching = watchExpiry(expires_at, onExit);
    return () => {
      stopWatching();
      close();
      void queries.cancelQueries();
      queries.clear();
    };
  }, [id, expires_at, agentToken, apiBase, onExit, queries]);

  return start;
}
