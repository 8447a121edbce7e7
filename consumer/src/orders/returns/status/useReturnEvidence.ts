import { addReturnEvidence } from '../../../api/calls/returns';
import { useEvidence } from '../../evidence/useEvidence';
import { filesSent, useShownReturns } from './returnPhotos';

/** Photos and videos that the customer adds to a return. */
export const useReturnEvidence = (orderId: string, caseId: string) =>
  useEvidence({
    record: `return ${caseId}`,
    query: useShownReturns(orderId),
    send: (evidence) => addReturnEvidence(caseId, evidence),
    countOf: (items, kind) => filesSent(items, caseId, kind),
    failureText: 'That did not work. Try again.',
  });
