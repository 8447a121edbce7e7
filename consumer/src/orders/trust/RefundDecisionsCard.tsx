import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { RefundDecision } from '../../api/calls/refunds';
import { Muted } from '../Muted';
import { DISPUTE_TYPES } from './disputeTypes';

const DISAGREE = DISPUTE_TYPES.find(({ value }) => value === 'REFUND_DECISION')?.label;

/** What was decided about the money of an order. */
export function RefundDecisionsCard({ refunds }: { refunds: readonly RefundDecision[] }) {
  if (refunds.length === 0) return null;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Refunds
        </ThemedText>
        {refunds.map(({ refund_id, amount, refund_status_text, decision, can_dispute }) => (
          <Stack key={refund_id} gap={1}>
            <ThemedText>{[formatUgx(amount), refund_status_text].filter(Boolean).join(' · ')}</ThemedText>
            {decision?.reason && (
              <Muted text={decision.decision === 'REJECTED' ? `Why: ${decision.reason}` : decision.reason} />
            )}
            {can_dispute && <Muted text={`Think this is wrong? Open a dispute below and choose "${DISAGREE}".`} />}
          </Stack>
        ))}
      </Stack>
    </Card>
  );
}
