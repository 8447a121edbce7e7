import { AnswerAlert, Button, Card, errorMessage, pickImage, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { addPrescriptionPhoto, isPrescriptionNeeded } from '../../api/calls/orderExtras';

type Added = { photos: number } | { problem: string };

/** Adds photos of a prescription to an order that may have one. */
export const PrescriptionPhotos = ({ orderId }: { orderId: string }) => <Photos key={orderId} orderId={orderId} />;

function Photos({ orderId }: { orderId: string }) {
  const { data, refetch } = useQuery({
    queryKey: ['prescription-needed', orderId],
    queryFn: () => isPrescriptionNeeded(orderId),
    retry: false,
  });
  const [added, setAdded] = useState<Added>();
  const { busy, run } = useOneAction();
  if (data?.needed !== true) return null;

  const add = () =>
    void run('add', async () => {
      setAdded(undefined);
      try {
        const photo = await pickImage();
        if (photo) setAdded(await addPrescriptionPhoto(orderId, photo.base64));
      } catch (error) {
        setAdded({ problem: errorMessage(error) });
        return;
      }
      void refetch();
    });

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Prescription</ThemedText>
        <ThemedText>
          If you have a prescription, you can add a clear photo. You can continue without a photo. The pharmacy reviews
          your order.
        </ThemedText>
        {added && 'photos' in added && (
          <AnswerAlert tone="success">{`Photo added (${added.photos}). The pharmacy will review it.`}</AnswerAlert>
        )}
        {added && 'problem' in added && <AnswerAlert tone="alert">{added.problem}</AnswerAlert>}
        <Button variant="secondary" icon="camera" loading={busy} onPress={add}>
          Add prescription photo
        </Button>
      </Stack>
    </Card>
  );
}
