import { serverNow } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { bearerToken } from '../session/bearerToken';
import { startAgentStorage } from '../session/startAgentStorage';
import { startServices } from '../session/startServices';
import type { AssistedOverlay } from './AssistedOverlay';
import { endAssistance } from './assistance';

/**
 * Gives the agent back what exists once for the whole process, such as the offline storage: the shop had set its own.
 */
function takeBack() {
  startServices();
  startAgentStorage();
}

/** The assisted session of a workspace: at most one, ended once however often `exit` is called. */
export function useAssistedOverlay() {
  const queries = useQueryClient();
  const [overlay, setOverlay] = useState<AssistedOverlay>();
  const [exiting, setExiting] = useState(false);
  const open = useRef<AssistedOverlay>(undefined);

  const readOrders = useCallback(() => {
    void queries.invalidateQueries({ queryKey: ['agent-customer-history'] });
    void queries.invalidateQueries({ queryKey: ['agent-order-updates'] });
  }, [queries]);

  const start = useCallback((next: AssistedOverlay) => {
    open.current = next;
    setOverlay(next);
  }, []);

  const exit = useCallback(() => {
    const ended = open.current;
    if (!ended) return;
    open.current = undefined;
    setOverlay(undefined);
    if (serverNow() >= Date.parse(ended.context.expires_at)) ended.onTimeOver();
    setExiting(true);
    // Nobody waits for this: the next session has a place of its own on the server. The orders are read after it, when
    // all that was sent is done.
    void endAssistance(ended.tab).then((isEnded) => {
      if (!isEnded) ended.onNotEnded?.();
      readOrders();
    });
  }, [readOrders]);

  // By now the feature set has closed and given back what it had taken. The workspace reads again only after that.
  useEffect(() => {
    if (!exiting) return;
    takeBack();
    readOrders();
    const timer = setTimeout(() => setExiting(false));
    return () => clearTimeout(timer);
  }, [exiting, readOrders]);

  // The workspace itself may close while a shop is open, as when the agent's access has ended.
  useEffect(() => {
    const token = bearerToken();
    return () => {
      if (!open.current) return;
      takeBack();
      if (token === bearerToken()) void endAssistance(open.current.tab);
    };
  }, []);

  return { overlay, exiting, start, exit };
}
