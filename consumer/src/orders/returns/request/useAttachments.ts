import { errorMessage, pickImage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import type { ReturnEvidence } from '../../../api/calls/returns';
import { pickWholeVideo } from '../../pickWholeVideo';
import { MAX_RETURN_PHOTOS } from '../maxReturnPhotos';

/** Photos and a video that go with a request. Nothing is sent before the return exists. */
export function useAttachments() {
  const [photos, setPhotos] = useState<readonly string[]>([]);
  const [video, setVideo] = useState<string>();
  const [problem, setProblem] = useState<string>();
  const { running, busy, run } = useOneAction();

  const attach = (kind: ReturnEvidence['kind']) =>
    void run(kind, async () => {
      setProblem(undefined);
      try {
        if (kind === 'PHOTO') {
          const photo = await pickImage();
          if (photo) setPhotos((kept) => [...kept, photo.base64].slice(0, MAX_RETURN_PHOTOS));
        } else {
          const picked = await pickWholeVideo();
          if (picked) setVideo(picked);
        }
      } catch (error) {
        setProblem(errorMessage(error, 'That file could not be attached.'));
      }
    });

  const evidence: ReturnEvidence[] = photos.map((file) => ({ kind: 'PHOTO', file }));
  if (video) evidence.push({ kind: 'VIDEO', file: video });
  return { photoCount: photos.length, hasVideo: video !== undefined, evidence, problem, running, busy, attach };
}

export type AttachmentsState = ReturnType<typeof useAttachments>;
