import { links } from '@marevo/device';
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { isDiallable } from '../shared/isDiallable';
import { type OrderUpdate, orderNews } from './orderUpdate';

export function OrderUpdateCard({ update }: { update: OrderUpdate }) {
  const { customer_name, order_number, phone } = update;
  return (
    <Card padding="sm">
      <Stack gap={2}>
        <ThemedText variant="subheading">{`${customer_name} · ${order_number}`}</ThemedText>
        <ThemedText variant="bodySmall">{orderNews(update).join('\n')}</ThemedText>
        {phone && isDiallable(phone) && (
          <Button
            variant="secondary"
            size="sm"
            icon="phone"
            onPress={() => void links.dial(phone).catch(() => undefined)}
          >
            {`Call ${phone}`}
          </Button>
        )}
      </Stack>
    </Card>
  );
}
