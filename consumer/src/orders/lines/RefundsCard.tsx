import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { RefundDecision, RefundStatus } from '../../api/calls/refunds';
import type { OrderLine } from '../../records/orders/orderRecord';
import { joined } from '../../texts/joined';
import { refundStatusText } from '../../texts/refundTexts';
import { partlyApproved } from './partlyApproved';
import { refundedPart } from './refundedPart';

interface RefundsCardProps {
  /** Without a status until that was read. */
  refunds: readonly { id: string; status?: RefundStatus; decided?: RefundDecision }[];
  lines: readonly OrderLine[];
  /** The order as a whole ended in a refund. */
  isDecided: boolean;
  /** It was paid, and nothing of it will come. */
  isDue: boolean;
}

export function RefundsCard({ refunds, lines, isDecided, isDue }: RefundsCardProps) {
  if (refunds.length === 0 && !isDecided && !isDue) return null;
  // An earlier request that was refused says nothing of the money for this.
  const isKnown = refunds.some(({ status }) => status && status.status !== 'REJECTED');
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{isDecided ? 'Refund decision recorded' : 'Refunds'}</ThemedText>
        {(isDecided || (isDue && !isKnown)) && <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>}
        {refunds.map(
          ({ id, status, decided }) =>
            status && (
              <ThemedText key={id}>
                {joined(
                  [
                    refundStatusText(status.status, status.payout_status),
                    formatUgx((decided && partlyApproved(decided)) ?? status.amount),
                    refundedPart(status.amount, lines)?.merchant?.business_name,
                  ],
                  ' · ',
                )}
              </ThemedText>
            ),
        )}
      </Stack>
    </Card>
  );
}
