import {
  Badge,
  type BadgeTone,
  formatDateTime,
  GoodsLine,
  goodsText,
  ListRow,
  Stack,
  useNetworkStatus,
} from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { numbered } from '../../session/OrderNumbers';
import { joined } from '../../texts/joined';
import { orderNumberText, orderStateText, orderStateTone } from '../../texts/orderTexts';
import { Muted } from '../Muted';
import type { ListedOrder } from './listedOrders';
import { orderGoodsQuery } from './orderGoodsQuery';

export const OrderRow = memo(({ order }: { order: ListedOrder }) => {
  const navigation = useNavigation<ConsumerNavigation>();
  const { order_id: orderId, number, created_at, fulfillment_type, shown, phase, isUnpaid } = order;
  const { data: goods } = useQuery({ ...orderGoodsQuery(order), enabled: false });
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
          <GoodsLine goods={goods} />
          <GoodsRead order={order} />
          {/* Below the number, so that the longest state has room on a phone. */}
          <Badge tone={badgeTone(order)}>{status}</Badge>
        </Stack>
      }
      accessibilityLabel={joined(
        [`Order ${number ?? orderId.slice(-8)}`, status, `placed ${placed}`, goodsText(goods)],
        ', ',
      )}
      onPress={() => navigation.navigate('OrderDetail', { orderId })}
    />
  );
});

/**
 * Reads what was bought, in a part that draws nothing: otherwise all rows would be drawn again whenever the page is left
 * or the connection goes.
 */
function GoodsRead({ order }: { order: ListedOrder }) {
  const { online } = useNetworkStatus();
  useQuery({ ...orderGoodsQuery(order), enabled: useIsFocused() && online });
  return null;
}

const badgeTone = ({ shown, phase, isUnpaid }: ListedOrder): BadgeTone =>
  isUnpaid || phase === 'needs-you' ? 'warning' : orderStateTone(shown);
