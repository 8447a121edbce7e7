import { Button, errorMessage, InlineAlert, pickImage, Row, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { addDisputeEvidence, type Dispute, type DisputeEvidence } from '../../api/calls/disputes';
import { captureSessionGuard } from '../../api/clientSession';
import { pickWholeVideo } from '../pickWholeVideo';
import type { TrustWrites } from './useOrderTrust';

const CHOICES = [
  { kind: 'PHOTO', label: 'Add a photo', pick: async () => (await pickImage())?.base64 },
  { kind: 'VIDEO', label: 'Add a video', pick: pickWholeVideo },
] as const;

/** Photos and videos for one dispute. What the picker refuses is told here: nothing was sent. */
export function AddEvidence({ dispute, writes }: { dispute: Dispute; writes: TrustWrites }) {
  const { dispute_id: id, evidence } = dispute;
  const picking = useOneAction();
  const [problem, setProblem] = useState<string>();

  const send = (added: DisputeEvidence) =>
    writes.writeNext({
      name: added.kind + id,
      send: () => addDisputeEvidence(id, added),
      isDone: ({ disputes }) =>
        disputes?.some((one) => one.dispute_id === id && (one.evidence?.length ?? 0) > (evidence?.length ?? 0)),
    });

  const add = ({ kind, pick }: (typeof CHOICES)[number]) =>
    void picking.run(kind, async () => {
      setProblem(undefined);
      const isSameSession = captureSessionGuard();
      try {
        const file = await pick();
        if (!file) return;
        if (!isSameSession()) throw new Error('Account changed. Open the order again.');
        await send({ kind, file });
      } catch (error) {
        setProblem(errorMessage(error, 'That file could not be attached.'));
      }
    });

  return (
    <Stack gap={2}>
      <Row gap={2} wrap>
        {CHOICES.map((choice) => (
          <Button
            key={choice.kind}
            size="sm"
            variant="secondary"
            loading={picking.running === choice.kind || writes.running === choice.kind + id}
            disabled={picking.busy || writes.busy}
            onPress={() => add(choice)}
          >
            {choice.label}
          </Button>
        ))}
      </Row>
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
    </Stack>
  );
}
