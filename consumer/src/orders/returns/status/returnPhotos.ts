import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import { addReturnEvidence } from '../../../api/calls/returns';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { readReturn } from '../orderReturnsQuery';

/** More photos of one return are not taken. */
export const MAX_RETURN_PHOTOS = 6;

export const photosSent = ({ evidence }: ReturnCase): number =>
  (evidence ?? []).filter(({ kind }) => kind === 'PHOTO').length;

/** Adds a photo to a return. When the answer is lost, the number of photos tells whether it arrived. */
export async function sendReturnPhoto(orderId: string, returned: ReturnCase, file: string): Promise<void> {
  const { return_case_id: caseId } = returned;
  const isThere = async () => {
    const now = await readReturn(orderId, caseId);
    return now !== undefined && photosSent(now) > photosSent(returned);
  };
  await addReturnEvidence(caseId, { kind: 'PHOTO', file }).catch((error) =>
    arrivedAnyway(error, isThere, isOutcomeOpen),
  );
}
