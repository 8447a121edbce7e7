/*
 * Lists the updates of an order with their times, in the sequence in which they came, without
 * sorting them.
 */
import { Card, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { BusinessOrder } from '../../records/business/orders';

export function OrderUpdates({ updates }: Pick<BusinessOrder, 'updates'>) {
  // With no updates the whole card is left out, so its heading never stands alone.
  if (updates.length === 0) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading">What has happened</ThemedText>
        {updates.map(({ id, label, at }) => (
          <Stack key={id} gap={0}>
            <ThemedText>{label}</ThemedText>
            <ThemedText variant="caption" tone="muted">
              {formatDateTime(at)}
            </ThemedText>
          </Stack>
        ))}
      </Stack>
    </Card>
  );
}
