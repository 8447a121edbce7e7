import { SessionChangedError } from '@marevo/ui';
import { arrivedAnyway, isDefiniteRefusal, isOutcomeUnclear } from '@marevo/ui/writes';
import { addReturnEvidence, getOrderReturns } from '../../../api/calls/returns';
import { captureSessionGuard } from '../../../api/clientSession';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import { unsentEvidence } from '../../evidence/unsentEvidence';
import { type Evidence, usePicking } from '../../evidence/usePicking';
import { filesSent, MAX_RETURN_PHOTOS } from '../status/returnPhotos';
import type { ReturnNotice } from './ReturnWork';

interface Attached {
  photos: readonly Evidence[];
  video?: Evidence;
}

/** Photos and a video that go with a request. Nothing is sent before the return exists. */
export function useAttachments(itemId: string) {
  const { values, change, clear } = useCustomerForm<Attached>(`return files ${itemId}`, { photos: [] });
  const { photos, video } = values;
  const { add: attach, ...picking } = usePicking((one) =>
    change(one.kind === 'VIDEO' ? { video: one } : { photos: [...photos, one].slice(0, MAX_RETURN_PHOTOS) }),
  );
  const evidence = video ? [...photos, video] : photos;
  return {
    photos,
    hasVideo: video !== undefined,
    evidence,
    ...picking,
    attach,
    removePhoto: (position: number) => change({ photos: photos.filter((_, place) => place !== position) }),
    removeVideo: () => change({ video: undefined }),
    clear,
  };
}

export type AttachmentsState = ReturnType<typeof useAttachments>;

const INCOMPLETE = 'Return requested. Some evidence could not be sent. Contact Marevo before handing over the item.';

interface ReturnEvidence {
  orderId: string;
  /** The id of the return, if the server has named it. */
  caseId: string | undefined;
  evidence: readonly Evidence[];
}

/**
 * Sends what was attached, one after the other. What did not arrive can be sent again from the return, unless it was
 * refused. Returns what the customer should know of that.
 */
export async function sendReturnEvidence({
  orderId,
  caseId,
  evidence,
}: ReturnEvidence): Promise<ReturnNotice | undefined> {
  if (evidence.length === 0) return undefined;
  if (!caseId) return { text: INCOMPLETE };
  const isSameSession = captureSessionGuard();
  const unsent = unsentEvidence(`return ${caseId}`);
  let isComplete = true;
  for (const [place, one] of evidence.entries()) {
    // Each of the earlier files may have arrived, even without an answer: this one has only if there is one more.
    const earlier = evidence.slice(0, place).filter(({ kind }) => kind === one.kind).length;
    const isThere = async () => filesSent(await getOrderReturns(orderId), caseId, one.kind) > earlier;
    try {
      if (!isSameSession()) throw new SessionChangedError();
      await addReturnEvidence(caseId, one).catch((error) => arrivedAnyway(error, isThere, isOutcomeUnclear));
    } catch (error) {
      // What was refused for good need not go out again.
      if (isDefiniteRefusal(error)) unsent.refuse(one);
      else unsent.keep(one);
      isComplete = false;
    }
  }
  return isComplete ? undefined : { text: INCOMPLETE, caseId };
}
