import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { orderReturnsQuery } from './orderReturnsQuery';
import { useShowReturn } from './useShowReturn';

/** Tells customers who write to the support about goods which of them may simply go back. */
export function ReturnInstead({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  const showReturn = useShowReturn();
  const [item, ...others] = data?.filter(({ can_request }) => can_request) ?? [];
  return (
    item && (
      <InlineAlert
        tone="success"
        action={{ label: 'Go to returns', onPress: () => showReturn(item.order_line_item_id) }}
      >
        {`You can send back ${namesOf([item, ...others])} without waiting for an answer.`}
      </InlineAlert>
    )
  );
}

const NAMED = 3;

/** Names the items, because not all of an order may go back. */
function namesOf(items: readonly ReturnableItem[]): string {
  const names = [...new Set(items.map(({ product_name }) => product_name))];
  const more = names.length > NAMED ? [`${names.length - NAMED} more`] : [];
  return [...names.slice(0, NAMED), ...more].join(', ');
}
