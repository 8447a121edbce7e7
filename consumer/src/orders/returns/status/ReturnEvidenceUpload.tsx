import { AnswerAlert, Button } from '@marevo/ui';
import { useEvidence } from '../../evidence';
import { returnFailure } from '../returnFailure';
import { MAX_RETURN_PHOTOS, photosSent, sendReturnPhoto } from './returnPhotos';
import type { StatusProps } from './StatusProps';

/** Adds photos to a return that was requested. */
export function ReturnEvidenceUpload({ orderId, r, onChanged }: StatusProps) {
  const { busy, problem, add } = useEvidence(async ({ file }) => {
    await sendReturnPhoto(orderId, r, file);
    await onChanged();
  }, returnFailure);
  return (
    <>
      <Button
        variant="secondary"
        icon="camera"
        loading={busy}
        disabled={photosSent(r) >= MAX_RETURN_PHOTOS}
        onPress={() => add('PHOTO')}
      >
        {busy ? 'Sending photo…' : 'Add a photo to this return'}
      </Button>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </>
  );
}
