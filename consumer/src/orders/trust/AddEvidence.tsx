import { Button, Row, Stack } from '@marevo/ui';
import type { Dispute } from '../../api/calls/disputes';
import { EvidenceProblem } from '../evidence/EvidenceProblem';
import { useDisputeEvidence } from './useDisputeEvidence';
import type { DisputesState } from './useOrderTrust';

const CHOICES = [
  { kind: 'PHOTO', label: 'Add a photo' },
  { kind: 'VIDEO', label: 'Add a video' },
] as const;

/** Photos and videos for one dispute. */
export function AddEvidence({ dispute, query }: { dispute: Dispute; query: DisputesState['query'] }) {
  const evidence = useDisputeEvidence(dispute.dispute_id, query);
  return (
    <Stack gap={2}>
      <Row gap={2} wrap>
        {CHOICES.map(({ kind, label }) => (
          <Button
            key={kind}
            size="sm"
            variant="secondary"
            loading={evidence.running === kind}
            disabled={evidence.busy}
            onPress={() => evidence.add(kind)}
          >
            {label}
          </Button>
        ))}
      </Row>
      <EvidenceProblem evidence={evidence} />
    </Stack>
  );
}
