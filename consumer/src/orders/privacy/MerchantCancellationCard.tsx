import { Badge, Card, codeText, formatDateTime, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import type { MerchantCancellation } from '../../records/orders/orderPrivacy';
import { Muted } from '../Muted';

interface MerchantCancellationCardProps {
  cancellation: MerchantCancellation;
  /** Nothing of the order comes. */
  isAll: boolean;
  note?: string | null;
}

export function MerchantCancellationCard({ cancellation, isAll, note }: MerchantCancellationCardProps) {
  const { reason, effective_at, refunds, refund_note } = cancellation;
  const alternatives = cancellation.alternatives ?? [];
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {isAll ? 'The merchant cancelled this order' : 'The merchant cancelled part of this order'}
        </ThemedText>
        <Stack gap={1}>
          <ThemedText>{`Reason: ${reason}`}</ThemedText>
          <Muted text={formatDateTime(effective_at)} />
        </Stack>
        {refunds?.map(({ amount, status }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: refunds have no id and keep their order
          <Row key={index} gap={2} wrap>
            <ThemedText>{`Refund ${formatUgx(amount)}:`}</ThemedText>
            <Badge>{codeText(status)}</Badge>
          </Row>
        ))}
        <Muted text={refund_note} />
        {alternatives.length > 0 && (
          <Stack gap={1}>
            <ThemedText variant="label">Other stores selling it</ThemedText>
            {alternatives.map(({ merchant_name, price }) => (
              <Muted key={`${merchant_name} ${price}`} text={`${merchant_name} · ${formatUgx(price)}`} />
            ))}
            <Muted text={note} />
          </Stack>
        )}
      </Stack>
    </Card>
  );
}
