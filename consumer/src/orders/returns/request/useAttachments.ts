import { useState } from 'react';
import { addReturnEvidence, type ReturnEvidence } from '../../../api/calls/returns';
import { captureSessionGuard } from '../../../api/clientSession';
import { useEvidence } from '../../evidence';
import { MAX_RETURN_PHOTOS } from '../status/returnPhotos';

/** Photos and a video that go with a request. Nothing is sent before the return exists. */
export function useAttachments() {
  const [photos, setPhotos] = useState<readonly ReturnEvidence[]>([]);
  const [video, setVideo] = useState<ReturnEvidence>();
  const { add: attach, ...picking } = useEvidence((one) => {
    if (one.kind === 'VIDEO') setVideo(one);
    else setPhotos((kept) => [...kept, one].slice(0, MAX_RETURN_PHOTOS));
  });
  const evidence = video ? [...photos, video] : photos;
  return { photoCount: photos.length, hasVideo: video !== undefined, evidence, ...picking, attach };
}

export type AttachmentsState = ReturnType<typeof useAttachments>;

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
