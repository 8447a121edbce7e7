import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { RefundStatus } from '../../api/calls/refunds';
import { refundStatusText } from '../../texts/refundTexts';

interface RefundsCardProps {
  /** Those of cancelled parts; without a status until that was read. */
  refunds: readonly { id: string; status?: RefundStatus }[];
  /** The order as a whole ended in a refund. */
  isDecided: boolean;
}

export function RefundsCard({ refunds, isDecided }: RefundsCardProps) {
  if (refunds.length === 0 && !isDecided) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{isDecided ? 'Refund decision recorded' : 'Refunds'}</ThemedText>
        {isDecided && <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>}
        {refunds.map(
          ({ id, status }) =>
            status && (
              <ThemedText key={id}>
                {`${refundStatusText(status.status, status.payout_status)} · ${formatUgx(status.amount)}`}
              </ThemedText>
            ),
        )}
      </Stack>
    </Card>
  );
}
