import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderReturnsQuery } from './orderReturnsQuery';
import { returnTask } from './returnTask';
import { useNamedItems } from './useNamedItems';
import { useShowReturn } from './useShowReturn';

/** At the top of an order: returns that go no further without the customer, and equipment to accept. The section below reads them. */
export function WaitingReturns({ orderId }: { orderId: string }) {
  const showReturn = useShowReturn();
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  return useNamedItems(orderId, data)?.map((item) => {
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
