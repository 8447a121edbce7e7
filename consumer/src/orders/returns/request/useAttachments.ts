import { useState } from 'react';
import type { ReturnEvidence } from '../../../api/calls/returns';
import { useEvidence } from '../../evidence';
import { MAX_RETURN_PHOTOS } from '../maxReturnPhotos';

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
