import { addReturnEvidence, type ReturnEvidence } from '../../../api/calls/returns';
import { captureSessionGuard } from '../../../api/clientSession';

const INCOMPLETE = 'Return requested. Some evidence could not be sent. Contact Marevo before handing over the item.';

/** Sends what was attached, one after the other. Answers what the customer should know if some of it did not arrive. */
export async function sendReturnEvidence(
  caseId: string | undefined,
  evidence: readonly ReturnEvidence[],
): Promise<string | undefined> {
  const isSameSession = captureSessionGuard();
  let isComplete = true;
  for (const one of evidence) {
    try {
      if (!caseId || !isSameSession()) return INCOMPLETE;
      await addReturnEvidence(caseId, one);
    } catch {
      isComplete = false;
    }
  }
  return isComplete ? undefined : INCOMPLETE;
}
