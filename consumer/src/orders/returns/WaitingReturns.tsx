import { InlineAlert, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { OrderView } from '../detail/orderView';
import { orderReturnsQuery } from './orderReturnsQuery';
import { returnMoney, returnTask } from './returnTask';
import { useNamedItems } from './useNamedItems';
import { useShowReturn } from './useShowReturn';

/** Not read here: the section of the returns, further down, reads them. */
function useReadReturns(orderId: string) {
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  return useNamedItems(orderId, data);
}

/** At the top of an order: returns that go no further without the customer, and equipment to accept. */
export function WaitingReturns({ orderId }: { orderId: string }) {
  const showReturn = useShowReturn();
  return useReadReturns(orderId)?.map((item) => {
    const { order_line_item_id: itemId, product_name } = item;
    const text = returnTask(item);
    return text ? (
      <InlineAlert
        key={itemId}
        tone="warning"
        title={product_name}
        action={{
          label: item.return ? 'Go to the return' : 'Go to the equipment',
          about: product_name,
          onPress: () => showReturn(itemId),
        }}
      >
        {text}
      </InlineAlert>
    ) : null;
  });
}

/** In the card of an order's state: how far the returns are that don't wait for the customer. */
export const ReturnsUnderWay = ({ orderId, partItemIds }: Pick<OrderView, 'orderId' | 'partItemIds'>) =>
  useReadReturns(orderId)?.map((item) => {
    const text = returnMoney(item, partItemIds.includes(item.order_line_item_id));
    return text ? (
      <ThemedText key={item.order_line_item_id} variant="label">
        {`Return of ${item.product_name}: ${text}`}
      </ThemedText>
    ) : null;
  });
