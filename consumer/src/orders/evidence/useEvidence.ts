import { isDefiniteRefusal, type RecordQuery } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { unsentEvidence } from './unsentEvidence';
import { type Evidence, usePicking } from './usePicking';

interface EvidenceTarget<Seen> {
  /** Names what the files are for, such as `dispute d1`. */
  record: string;
  query: RecordQuery<Seen>;
  send: (evidence: Evidence) => Promise<unknown>;
  /** How many files of a kind the record shows. Left out if the record doesn't tell. */
  countOf?: (seen: Seen, kind: Evidence['kind']) => number;
  failureText?: string;
}

/** Picks photos and videos for a record and sends them. What did not arrive can be sent again. */
export function useEvidence<Seen>({ record, query, send, countOf, failureText }: EvidenceTarget<Seen>) {
  const unsent = unsentEvidence(record);
  const [next] = useSyncExternalStore(unsent.subscribe, unsent.getView).files;
  const { write, running, failureOf } = useCustomerWrites({ record: `evidence ${record}`, query, failureText });

  const upload = (evidence: Evidence, isAgain = false) => {
    const { kind, file } = evidence;
    let before = query.data && countOf?.(query.data, kind);
    unsent.keep(evidence);
    return write({
      name: kind,
      sends: file,
      send: async ({ now }) => {
        // An earlier file may have arrived that the screen did not show yet: it must not pass for this one.
        if (now) before = countOf?.(now, kind);
        try {
          return await send(evidence);
        } catch (error) {
          // What was refused for good need not go out again.
          if (isDefiniteRefusal(error)) unsent.refuse(evidence);
          throw error;
        }
      },
      // "Send again" sends at once: the same photo twice does no harm.
      isDecided: isAgain,
      isDone: (now) => before !== undefined && (countOf?.(now, kind) ?? 0) > before,
      onDone: () => unsent.drop(evidence),
    });
  };
  const picking = usePicking((evidence) => upload(evidence));

  return {
    running: running ?? picking.running,
    busy: running !== undefined || picking.busy,
    isSending: running !== undefined,
    problem: picking.problem ?? failureOf(),
    add: picking.add,
    /** The kind of a file that has not arrived. */
    unsent: next?.kind,
    sendAgain: () => {
      picking.forgetProblem();
      if (next) void upload(next, true);
    },
  };
}

export type EvidenceState = ReturnType<typeof useEvidence>;
