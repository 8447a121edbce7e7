import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, useIsOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { bearerToken } from '../session/bearerToken';
import type { AgentApplication } from '../standing/AgentMe';
import { agentsMeQuery } from '../standing/agentsMeQuery';

interface ApplicationWrite {
  /**
   * Gets the application as the server last told it. Of several calls, each but the first asks whether the agent who
   * began is still signed in.
   */
  send: (known: AgentApplication | undefined, isSameAgent: () => boolean) => Promise<void>;
  /** Whether the application shows that it was sent. */
  hasArrived: (known: AgentApplication) => boolean;
}

/**
 * Sends an application. The server takes no request id for it, so the account is read again after each try, and before
 * the next one if that failed: what arrived without an answer is not sent twice.
 */
export function useApplicationWrite(workspace: AgentApplication['workspace']) {
  const queries = useQueryClient();
  const isOpen = useIsOpen();
  const { running, run } = useOneAction();
  const [failure, setFailure] = useState<string>();

  const { queryKey } = agentsMeQuery;
  const read = () => queries.invalidateQueries({ queryKey });
  const isOld = () => queries.getQueryState(queryKey)?.isInvalidated;
  const known = () => queries.getQueryData(queryKey)?.applications.find((one) => one.workspace === workspace);

  /** Shows what the server has just taken, even if the next reading fails. */
  const keep = (application: AgentApplication) => {
    if (!isOpen()) return;
    // A reading under way may not know it yet.
    void queries.cancelQueries({ queryKey });
    queries.setQueryData(queryKey, (me) => {
      const others = me?.applications.filter((one) => one.workspace !== workspace) ?? [];
      return me && { ...me, applications: [...others, application] };
    });
  };

  const write = (name: string, { send, hasArrived }: ApplicationWrite) => {
    const arrived = () => {
      const application = known();
      return application !== undefined && hasArrived(application);
    };
    const token = bearerToken();
    const isSameAgent = () => bearerToken() === token;
    void run(name, async () => {
      setFailure(undefined);
      if (isOld()) {
        await read();
        if (isOld()) return setFailure('Could not check your application. Check your connection and try again.');
        if (arrived()) return;
      }
      if (!isSameAgent()) return;
      const error = await send(known(), isSameAgent).then(
        () => undefined,
        (reason: unknown) => reason,
      );
      await read();
      if (error) await arrivedAnyway(error, async () => arrived()).catch((reason) => setFailure(errorMessage(reason)));
    });
  };

  return { running, failure, dropFailure: () => setFailure(undefined), write, keep };
}
