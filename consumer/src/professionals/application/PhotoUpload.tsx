import { Button, errorMessage, type PickedImage, pickImage, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { captureSessionGuard } from '../../api/clientSession';
import { FailureNote } from '../FailureNote';

interface PhotoUploadProps {
  label: string;
  disabled: boolean;
  loading: boolean;
  /** Answers whether the photo has arrived. */
  onPhoto: (photo: PickedImage) => Promise<boolean>;
}

/** Asks for a photo and sends it. One that did not arrive is kept. */
export function PhotoUpload({ label, disabled, loading, onPhoto }: PhotoUploadProps) {
  const picking = useOneAction();
  const [unsent, setUnsent] = useState<PickedImage>();
  const [problem, setProblem] = useState<string>();
  const send = async (photo: PickedImage) => {
    setUnsent(photo);
    if (await onPhoto(photo)) setUnsent(undefined);
  };
  const pick = async () => {
    const isSameSession = captureSessionGuard();
    setProblem(undefined);
    try {
      const photo = await pickImage();
      if (photo && isSameSession()) await send(photo);
    } catch (error) {
      setProblem(errorMessage(error));
    }
  };
  return (
    <Stack gap={2}>
      <Button
        variant="secondary"
        disabled={disabled || picking.busy}
        loading={loading}
        onPress={() => void picking.run('pick', pick)}
      >
        {label}
      </Button>
      {unsent && !loading && (
        <Button variant="secondary" disabled={disabled} onPress={() => void send(unsent)}>
          Send this photo again
        </Button>
      )}
      <FailureNote text={problem} />
    </Stack>
  );
}
