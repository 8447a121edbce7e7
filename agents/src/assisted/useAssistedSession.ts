import { serverNow } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { startAgentStorage } from '../session/startAgentStorage';
import { startServices } from '../session/startServices';
import type { AssistedOverlay } from './AssistedOverlay';
import { endAssistance } from './assistance';

/** "Back to Agent" waits so long for the server; the call goes on behind the agent's back. */
const EXIT_MS = 2000;

/** What the process has only one of belongs to the agent again. */
function takeBack() {
  startServices();
  startAgentStorage();
}

/** The assisted session of a workspace: at most one, ended once however often `exit` is called. */
export function useAssistedSession() {
  const queries = useQueryClient();
  const [overlay, setOverlay] = useState<AssistedOverlay>();
  const [exiting, setExiting] = useState(false);
  const open = useRef<AssistedOverlay>(undefined);

  const start = useCallback((next: AssistedOverlay) => {
    open.current = next;
    setOverlay(next);
  }, []);

  const exit = useCallback(async () => {
    const ended = open.current;
    if (!ended) return;
    open.current = undefined;
    setOverlay(undefined);
    if (serverNow() >= Date.parse(ended.context.expires_at)) ended.onTimeOver();
    setExiting(true);
    await Promise.race([endAssistance(ended.tab), new Promise((resolve) => setTimeout(resolve, EXIT_MS))]);
    takeBack();
    void queries.invalidateQueries({ queryKey: ['agent-customer-history'] });
    setExiting(false);
  }, [queries]);

  // The workspace itself may close above a customer, as when the agent's access has ended.
  useEffect(
    () => () => {
      if (open.current) takeBack();
    },
    [],
  );

  return { overlay, exiting, start, exit };
}
