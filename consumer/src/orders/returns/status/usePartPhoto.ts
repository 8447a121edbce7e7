import { type PickedImage, pickImage } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { captureSessionGuard } from '../../../api/clientSession';
import { returnFailure } from '../returnFailure';
import { sendReturnPhoto } from './returnPhotos';
import type { StatusProps } from './StatusProps';

interface Chosen extends PickedImage {
  /** It goes only to the customer it was taken for. */
  isSameSession: SessionGuard;
}

/** A photo of a part is looked at before it is sent. */
export function usePartPhoto({ orderId, r, onChanged }: StatusProps) {
  const [photo, setPhoto] = useState<Chosen>();
  const [problem, setProblem] = useState<string>();
  const { running, busy, run } = useOneAction();

  const choose = (source: 'camera' | 'gallery') =>
    void run(source, async () => {
      setProblem(undefined);
      const isSameSession = captureSessionGuard();
      try {
        const picked = await pickImage({ source });
        if (picked && isSameSession()) setPhoto({ ...picked, isSameSession });
      } catch (error) {
        if (isSameSession()) setProblem(returnFailure(error));
      }
    });

  const send = () =>
    void run('send', async () => {
      if (!photo) return;
      setProblem(undefined);
      if (!photo.isSameSession()) {
        setPhoto(undefined);
        setProblem('Account changed. Choose the photo again.');
        return;
      }
      try {
        await sendReturnPhoto(orderId, r, photo.base64);
      } catch {
        if (photo.isSameSession()) setProblem('Return already requested. Photo not confirmed. Try sending it again.');
        return;
      }
      setPhoto(undefined);
      await onChanged();
    });

  return { photo, problem, running, busy, choose, send, drop: () => setPhoto(undefined) };
}
