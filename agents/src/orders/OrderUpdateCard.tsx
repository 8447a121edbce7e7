import { links } from '@marevo/device';
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import { isDiallable } from '../shared/isDiallable';
import { type OrderUpdate, orderNews } from './orderUpdate';

/** Memoised: the orders are read every half minute, and most have no news. */
export const OrderUpdateCard = memo(({ update }: { update: OrderUpdate }) => {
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
});
