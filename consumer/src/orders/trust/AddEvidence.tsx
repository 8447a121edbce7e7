import { AnswerAlert, Button, Row, Stack } from '@marevo/ui';
import { addDisputeEvidence, type Dispute } from '../../api/calls/disputes';
import { useEvidence } from '../evidence';
import type { TrustWrites } from './useOrderTrust';

const CHOICES = [
  { kind: 'PHOTO', label: 'Add a photo' },
  { kind: 'VIDEO', label: 'Add a video' },
] as const;

/** Photos and videos for one dispute. What the picker refuses is told here: nothing was sent. */
export function AddEvidence({ dispute, writes }: { dispute: Dispute; writes: TrustWrites }) {
  const { dispute_id: id, evidence } = dispute;
  const picking = useEvidence((added) =>
    writes.writeNext({
      name: added.kind + id,
      send: () => addDisputeEvidence(id, added),
      isDone: ({ disputes }) =>
        disputes?.some((one) => one.dispute_id === id && (one.evidence?.length ?? 0) > (evidence?.length ?? 0)),
    }),
  );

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
            onPress={() => picking.add(choice.kind)}
          >
            {choice.label}
          </Button>
        ))}
      </Row>
      {picking.problem && <AnswerAlert tone="alert">{picking.problem}</AnswerAlert>}
    </Stack>
  );
}
