import { type AssistedCommerceProps, errorMessage, healthProbe, startNetworkMonitor } from '@marevo/ui';
import { watchExpiry, writesEnded } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { beginAssistedWholesale, captureSessionGuard, refuseNewCalls, sessionRevision } from '../api/clientSession';

/**
 * `opening` tells one session from the next: the screens of one show nothing in another. `isEnding`: the time is up, but
 * something that was sent still waits for its answer.
 */
type Start = { opening: number; isEnding?: boolean } | { error: string };

/** The assisted session for as long as the root stands; it opens anew when something that it stands on changes. */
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
      // Without `cancelQueries`, which would let a read that is cut off succeed with the copy from before it.
      queries.clear();
    };
  }, [id, membership_id, customer_id, expires_at, agentToken, apiBase, onExit, queries]);

  return start;
}
