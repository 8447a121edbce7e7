import { type AssistedCommerceProps, errorMessage, healthProbe, startNetworkMonitor } from '@marevo/ui';
import { watchExpiry, writesEnded } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { beginAssistedWholesale, captureSessionGuard, refuseNewCalls, sessionRevision } from '../api/clientSession';

/**
 * `opening` numbers the sessions, so that the screens of one show nothing in another. `isEnding`: the time is up, but
 * the server still has to answer something that was sent.
 */
type Start = { opening: number; isEnding?: boolean } | { error: string };

/** The assisted session while the root is mounted. A new one opens if the context or the agent's token changes. */
export function useAssistedWholesale(
  { context, agentToken, apiBase, onExit }: Omit<AssistedCommerceProps, 'name'>,
  queries: QueryClient,
): Start | undefined {
  const [start, setStart] = useState<Start>();
  const { id, membership_id, customer_id, expires_at } = context;

  useEffect(() => {
    let close: () => void;
    try {
      close = beginAssistedWholesale(agentToken, id, apiBase, `agent:${membership_id}:${customer_id}`);
    } catch (error) {
      setStart({ error: errorMessage(error) });
      return undefined;
    }
    startNetworkMonitor(healthProbe(() => apiBase));
    const opening = sessionRevision();
    const isSameSession = captureSessionGuard();
    setStart({ opening });
    const end = async () => {
      const ended = writesEnded(() => setStart({ opening, isEnding: true }));
      refuseNewCalls();
      await ended;
      if (isSameSession()) onExit();
    };
    const stopWatching = watchExpiry(expires_at, () => void end());
    return () => {
      stopWatching();
      close();
      // No `cancelQueries` here: it would let a read that is cut off succeed with its earlier copy.
      queries.clear();
    };
  }, [id, membership_id, customer_id, expires_at, agentToken, apiBase, onExit, queries]);

  return start;
}
