import { Button, errorMessage, type PickedImage, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { pickImage } from '../../shared/pickers';
import { FailureNote } from '../FailureNote';

interface PhotoUploadProps {
  label: string;
  disabled: boolean;
  loading: boolean;
  /** A photo that did not arrive. */
  unsent?: PickedImage;
  /** `isAgain`: the photo may have arrived already. */
  onPhoto: (photo: PickedImage, isAgain?: boolean) => void;
}

/** Asks for a photo and sends it, again if need be. */
export function PhotoUpload({ label, disabled, loading, unsent, onPhoto }: PhotoUploadProps) {
  const picking = useOneAction(errorMessage);
  const pick = async () => {
    const photo = await pickImage();
    if (photo) onPhoto(photo);
  };
  return (
    <Stack gap={2} evenButtons>
      <Button
        variant="secondary"
        disabled={disabled || picking.busy}
        loading={loading}
        onPress={() => void picking.run('pick', pick)}
      >
        {label}
      </Button>
      {unsent && !loading && (
        <Button variant="secondary" disabled={disabled} onPress={() => onPhoto(unsent, true)}>
          Send this photo again
        </Button>
      )}
      <FailureNote text={picking.problem} />
    </Stack>
  );
}
