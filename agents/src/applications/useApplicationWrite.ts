import { readNow } from '@marevo/ui/client';
import { type RecordWrite, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { signedInAgent } from '../session/bearerToken';
import type { AgentApplication, AgentMe } from '../standing/AgentMe';
import { agentsMeQuery } from '../standing/agentsMeQuery';

type ApplicationWrite = Pick<RecordWrite<unknown, unknown>, 'name' | 'sends' | 'form' | 'isFinal'> & {
  /** Called with the application as the server last told it. */
  send: (known: AgentApplication | undefined) => Promise<AgentApplication>;
  /** Whether the application shows that this was sent. */
  isDone: (known: AgentApplication) => boolean;
};

/** Sends an application. The server takes no request id for it: what got no answer is looked up in the account. */
export function useApplicationWrite(workspace: AgentApplication['workspace']) {
  const queries = useQueryClient();
  const { queryKey } = agentsMeQuery;
  const inMe = (me?: AgentMe) => me?.applications.find((one) => one.workspace === workspace);
  const known = inMe(queries.getQueryData(queryKey));
  const { write, running, failureOf, isDone, forgetOutcome } = useRecordWork(
    `agent-application:${signedInAgent()}:${workspace}`,
    { data: known, dataUpdatedAt: queries.getQueryState(queryKey)?.dataUpdatedAt },
  );

  /** Shows what the server has just taken, even if the next reading fails. */
  const keep = (application: AgentApplication) => {
    // A reading under way may not know it yet.
    void queries.cancelQueries({ queryKey });
    queries.setQueryData(queryKey, (me) => {
      const others = me?.applications.filter((one) => one.workspace !== workspace) ?? [];
      return me && { ...me, applications: [...others, application] };
    });
    return application;
  };

  return {
    running,
    failure: failureOf(),
    isSaved: isDone('save'),
    dropFailure: forgetOutcome,
    keep,
    write: ({ send, isDone, ...what }: ApplicationWrite) =>
      void write({
        ...what,
        send: async () => keep(await send(inMe(queries.getQueryData(queryKey)))),
        read: async () => inMe(await readNow(queries, agentsMeQuery)),
        isDone: (now) => now !== undefined && isDone(now),
      }),
  };
}
