import { links } from '@marevo/device';
import { Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import { isDiallable } from '../shared/isDiallable';
import { type OrderUpdate, orderNews } from './orderUpdate';
import { StateBadge } from './StateBadge';

/** Memoised: the orders are read every half minute, and most have no news. */
export const OrderUpdateCard = memo(({ update }: { update: OrderUpdate }) => {
  const { customer_name, order_number, phone } = update;
  const { changed, payment, state, details } = orderNews(update);
  return (
    <Card padding="sm">
      <Stack gap={2}>
        <ThemedText variant="subheading">{`${customer_name} · ${order_number}`}</ThemedText>
        {changed && <ThemedText variant="bodySmall">{changed}</ThemedText>}
        <Row wrap gap={2}>
          <StateBadge state={update.payment} text={payment} />
          <StateBadge state={update.state} text={state} />
        </Row>
        {details !== '' && <ThemedText variant="bodySmall">{details}</ThemedText>}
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
