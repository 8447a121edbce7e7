import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { orderReturnsQuery } from './orderReturnsQuery';
import { returnMoney, returnTask } from './returnTask';
import { useNamedItems } from './useNamedItems';
import { useShowReturn } from './useShowReturn';

interface ReturnNotesProps {
  orderId: string;
  textOf: (item: ReturnableItem) => string | undefined;
  tone: 'warning' | 'info';
}

/** At the top of an order: returns that go no further without the customer, and equipment to accept. The section below reads them. */
export const WaitingReturns = ({ orderId }: { orderId: string }) => (
  <ReturnNotes orderId={orderId} textOf={returnTask} tone="warning" />
);

/** The same for money that is to come back. */
export const ReturnedMoney = ({ orderId }: { orderId: string }) => (
  <ReturnNotes orderId={orderId} textOf={returnMoney} tone="info" />
);

function ReturnNotes({ orderId, textOf, tone }: ReturnNotesProps) {
  const showReturn = useShowReturn();
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  return useNamedItems(orderId, data)?.map((item) => {
    const { order_line_item_id: itemId, product_name } = item;
    const text = textOf(item);
    return text ? (
      <InlineAlert
        key={itemId}
        tone={tone}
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
