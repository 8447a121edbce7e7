import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { RefundDecision } from '../../api/calls/refunds';
import { joined } from '../../texts/joined';
import { partlyApproved } from '../lines/partlyApproved';
import { refundedPart } from '../lines/refundedPart';
import { Muted } from '../Muted';
import { DISPUTE_TYPES } from './disputeTypes';
import type { TrustLine } from './useOrderTrust';

const DISAGREE = DISPUTE_TYPES.find(({ value }) => value === 'REFUND_DECISION')?.label;

interface RefundDecisionsCardProps {
  refunds: readonly RefundDecision[];
  lines: readonly TrustLine[];
}

/** What was decided about the money of an order. */
export function RefundDecisionsCard({ refunds, lines }: RefundDecisionsCardProps) {
  if (refunds.length === 0) return null;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Refunds
        </ThemedText>
        {refunds.map((refund) => {
          const { refund_id, amount, refund_status_text, decision, can_dispute } = refund;
          const sum = formatUgx(partlyApproved(refund) ?? amount);
          return (
            <Stack key={refund_id} gap={1}>
              <ThemedText>
                {joined([sum, refund_status_text, refundedPart(refund, lines)?.merchant_name], ' · ')}
              </ThemedText>
              {decision?.reason && (
                <Muted text={decision.decision === 'REJECTED' ? `Why: ${decision.reason}` : decision.reason} />
              )}
              {can_dispute && <Muted text={`Think this is wrong? Open a dispute below and choose "${DISAGREE}".`} />}
            </Stack>
          );
        })}
      </Stack>
    </Card>
  );
}
