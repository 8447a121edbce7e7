import { Badge, type BadgeTone, formatDateTime, ListRow, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { numbered } from '../../session/OrderNumbers';
import { orderNumberText, orderStateText, orderStateTone } from '../../texts/orderTexts';
import { Muted } from '../Muted';
import type { ListedOrder } from './listedOrders';

export const OrderRow = memo(({ order }: { order: ListedOrder }) => {
  const navigation = useNavigation<ConsumerNavigation>();
  const { order_id: orderId, number, created_at, fulfillment_type, shown, phase, isUnpaid } = order;
  const isPickup = fulfillment_type === 'PICKUP';
  const placed = formatDateTime(created_at);
  const status = isUnpaid ? 'Not paid yet' : orderStateText(shown);
  return (
    <ListRow
      icon={isPickup ? 'store' : 'truck'}
      iconTone={phase === 'issue' ? 'alert' : 'default'}
      title={orderNumberText(orderId)}
      subtitle={
        <Stack gap={2}>
          <Muted text={numbered(number, `${placed} · ${isPickup ? 'Pickup' : 'Delivery'}`)} />
          {/* Below the number, so that the longest state has room on a phone. */}
          <Badge tone={badgeTone(order)}>{status}</Badge>
        </Stack>
      }
      accessibilityLabel={`Order ${number ?? orderId.slice(-8)}, ${status}, placed ${placed}`}
      onPress={() => navigation.navigate('OrderDetail', { orderId })}
    />
  );
});

const badgeTone = ({ shown, phase, isUnpaid }: ListedOrder): BadgeTone =>
  isUnpaid || phase === 'needs-you' ? 'warning' : orderStateTone(shown);
