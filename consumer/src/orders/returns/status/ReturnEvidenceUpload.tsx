import { Button, InlineAlert, pickImage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { captureSessionGuard } from '../../../api/clientSession';
import { MAX_RETURN_PHOTOS } from '../maxReturnPhotos';
import { returnFailure } from '../returnFailure';
import type { StatusProps } from './StatusProps';
import { photosSent, sendReturnPhoto } from './sendReturnPhoto';

/** Adds photos to a return that was requested. */
export function ReturnEvidenceUpload({ orderId, r, onChanged }: StatusProps) {
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const add = () =>
    void run('add', async () => {
      setProblem(undefined);
      const isSameSession = captureSessionGuard();
      try {
        const photo = await pickImage();
        if (!photo || !isSameSession()) return;
        await sendReturnPhoto(orderId, r, photo.base64);
      } catch (error) {
        setProblem(returnFailure(error));
        return;
      }
      await onChanged();
    });
  return (
    <>
      <Button
        variant="secondary"
        icon="camera"
        loading={busy}
        disabled={photosSent(r) >= MAX_RETURN_PHOTOS}
        onPress={add}
      >
        {busy ? 'Sending photo…' : 'Add a photo to this return'}
      </Button>
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
    </>
  );
}
