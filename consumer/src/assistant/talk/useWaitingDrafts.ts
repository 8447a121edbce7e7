import { useOfflineQueue } from '@marevo/ui';
import { useEffect, useRef } from 'react';
import type { AskedIn } from './offlineDrafts';

export const DRAFT_WAITS = "You're offline. Saved as a draft — it will send when you're back online.";

/** Whether a question of this conversation waits for a connection. `onSent` is called when one has gone out. */
export function useWaitingDrafts({ context, conversationId }: AskedIn, onSent: () => void): boolean {
  const waiting = useOfflineQueue().filter(
    ({ action, status }) =>
      status === 'PENDING' &&
      action.kind === 'SEND_CHAT_DRAFT' &&
      (context ? action.context?.id === context.id : !action.context && action.conversationId === conversationId),
  ).length;
  const before = useRef(waiting);
  useEffect(() => {
    if (waiting < before.current) onSent();
    before.current = waiting;
  }, [waiting, onSent]);
  return waiting > 0;
}
