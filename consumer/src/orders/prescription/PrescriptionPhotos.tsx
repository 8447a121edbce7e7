import { AnswerAlert, Button, Card, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { addPrescriptionPhoto, isPrescriptionNeeded } from '../../api/calls/orderExtras';
import { EvidenceProblem } from '../evidence/EvidenceProblem';
import { useEvidence } from '../evidence/useEvidence';

/** Adds photos of a prescription to an order that may have one. */
export const PrescriptionPhotos = ({ orderId }: { orderId: string }) => <Photos key={orderId} orderId={orderId} />;

function Photos({ orderId }: { orderId: string }) {
  const query = useQuery({
    queryKey: ['prescription-needed', orderId],
    queryFn: () => isPrescriptionNeeded(orderId),
    retry: false,
  });
  /** How many photos the order has by now. */
  const [photos, setPhotos] = useState<number>();
  const evidence = useEvidence({
    record: `prescription ${orderId}`,
    query,
    send: async ({ file }) => setPhotos((await addPrescriptionPhoto(orderId, file)).photos),
  });
  if (query.data?.needed !== true) return null;

  const add = () => {
    setPhotos(undefined);
    evidence.add('PHOTO');
  };

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Prescription</ThemedText>
        <ThemedText>
          If you have a prescription, you can add a clear photo. You can continue without a photo. The pharmacy reviews
          your order.
        </ThemedText>
        <EvidenceProblem evidence={evidence} />
        <Button variant="secondary" icon="camera" loading={evidence.busy} onPress={add}>
          Add prescription photo
        </Button>
        {photos !== undefined && (
          <AnswerAlert tone="success">{`Photo added (${photos}). The pharmacy will review it.`}</AnswerAlert>
        )}
      </Stack>
    </Card>
  );
}
