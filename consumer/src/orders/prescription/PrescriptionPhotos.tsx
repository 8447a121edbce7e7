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
  /** Set once a photo was sent, with the number of photos that the order has now, if the answer came. */
  const [sent, setSent] = useState<{ photos?: number }>();
  const evidence = useEvidence({
    record: `prescription ${orderId}`,
    query,
    send: async ({ file }) => {
      setSent({});
      setSent(await addPrescriptionPhoto(orderId, file));
    },
    // If the order needs no more photos, this one has arrived.
    countOf: ({ needed }) => (needed ? 0 : 1),
  });
  const isNeeded = query.data?.needed === true;
  // The customer learns what became of a photo even if no other is needed.
  if (!isNeeded && !sent) return null;
  const isAdded = sent && !evidence.busy && !evidence.problem && !evidence.unsent;

  const add = () => {
    setSent(undefined);
    evidence.add('PHOTO');
  };

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Prescription</ThemedText>
        {isNeeded && (
          <ThemedText>
            If you have a prescription, you can add a clear photo. You can continue without a photo. The pharmacy
            reviews your order.
          </ThemedText>
        )}
        <EvidenceProblem evidence={evidence} />
        {(isNeeded || evidence.busy) && (
          <Button variant="secondary" icon="camera" loading={evidence.busy} onPress={add}>
            Add prescription photo
          </Button>
        )}
        {isAdded && (
          <AnswerAlert tone="success" comesLate>
            {`Photo added${sent.photos === undefined ? '' : ` (${sent.photos})`}. The pharmacy will review it.`}
          </AnswerAlert>
        )}
      </Stack>
    </Card>
  );
}
