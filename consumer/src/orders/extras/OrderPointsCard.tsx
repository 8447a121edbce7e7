import { Card, Stack, ThemedText } from '@marevo/ui';
import { signedPoints } from '../../payments/rewards/signedPoints';
import type { OrderRewards } from '../../records/orders/orderExtras';

/** The points that an order earned or used; nothing where there is no programme. */
export function OrderPointsCard({ rewards: { status, message, entries = [] } }: { rewards: OrderRewards }) {
  if (status === 'NO_PROGRAMME' || typeof message !== 'string') return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Points</ThemedText>
        <ThemedText>{message}</ThemedText>
        {entries.map(({ points, description, type }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id and keep their order
          <ThemedText key={index} variant="bodySmall">
            {`${signedPoints(points)} ${description || type}`}
          </ThemedText>
        ))}
      </Stack>
    </Card>
  );
}
