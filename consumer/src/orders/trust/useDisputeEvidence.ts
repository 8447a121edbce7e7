import type { RecordQuery } from '@marevo/ui/writes';
import { addDisputeEvidence, type listDisputes } from '../../api/calls/disputes';
import { useEvidence } from '../evidence/useEvidence';

/** Photos and videos that the customer adds to a dispute. */
export const useDisputeEvidence = (disputeId: string, query: RecordQuery<Awaited<ReturnType<typeof listDisputes>>>) =>
  useEvidence({
    record: `dispute ${disputeId}`,
    query,
    send: (evidence) => addDisputeEvidence(disputeId, evidence),
    countOf: ({ disputes }) =>
      (disputes ?? []).find(({ dispute_id }) => dispute_id === disputeId)?.evidence?.length ?? 0,
    failureText: 'That did not work. Try again.',
  });
