import { Card, formatUgx, lookUp, Stack, ThemedText } from '@marevo/ui';
import type { RefundDecision } from '../../../api/calls/refunds';
import { partlyApproved } from '../../lines/partlyApproved';

/** The money that comes back, or doesn't. */
export const FoodRefunds = ({ refunds }: { refunds: readonly RefundDecision[] }) =>
  refunds.map((refund) => {
    const { refund_id, refund_status, amount, decision } = refund;
    const approved = partlyApproved(refund);
    return (
      <Card key={refund_id}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{foodRefundLabel(refund_status)}</ThemedText>
          <ThemedText variant="numeric">
            {approved ? `Approved: ${formatUgx(approved)} of ${formatUgx(amount)}` : formatUgx(amount)}
          </ThemedText>
          {decision?.reason && <ThemedText tone="muted">{decision.reason}</ThemedText>}
        </Stack>
      </Card>
    );
  });

const LABEL: Record<string, string> = {
  PENDING: 'Refund request under review',
  APPROVED: 'Refund approved — not yet sent',
  PROCESSING: 'Refund being sent',
  COMPLETED: 'Refund sent',
  FAILED: 'Refund approved — payment needs attention',
  REJECTED: 'Refund not approved',
};

/** Where the money of a refund is. */
const foodRefundLabel = (status: string): string => lookUp(LABEL, status) ?? 'Check refund status with Marevo';
