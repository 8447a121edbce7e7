import { Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getRefundStatus } from '../../api/calls/refunds';
import { refundStatusText } from '../../texts/refundTexts';

interface RefundsCardProps {
  refundIds: readonly string[];
  /** The order as a whole ended in a refund. */
  isDecided: boolean;
}

export function RefundsCard({ refundIds, isDecided }: RefundsCardProps) {
  if (refundIds.length === 0 && !isDecided) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{isDecided ? 'Refund decision recorded' : 'Refunds'}</ThemedText>
        {isDecided && <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>}
        {refundIds.map((id) => (
          <RefundLine key={id} refundId={id} />
        ))}
      </Stack>
    </Card>
  );
}

function RefundLine({ refundId }: { refundId: string }) {
  const { data } = useQuery({
    queryKey: ['refund-status', refundId],
    queryFn: () => getRefundStatus(refundId),
    retry: false,
  });
  if (!data) return null;
  return <ThemedText>{`${refundStatusText(data.status, data.payout_status)} · ${formatUgx(data.amount)}`}</ThemedText>;
}
