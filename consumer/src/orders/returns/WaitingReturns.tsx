import { formatDateTime, formatUgx, InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { orderReturnsQuery } from './orderReturnsQuery';
import { isOffered } from './status/returnActions';
import { useNamedItems } from './useNamedItems';
import { useShowReturn } from './useShowReturn';

/** At the top of an order: returns that go no further without the customer. The section below reads them. */
export function WaitingReturns({ orderId }: { orderId: string }) {
  const showReturn = useShowReturn();
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  return useNamedItems(orderId, data)?.map((item) => {
    const { order_line_item_id: itemId, product_name } = item;
    const text = taskOf(item);
    return text ? (
      <InlineAlert
        key={itemId}
        tone="warning"
        title={product_name}
        action={{ label: 'Go to the return', about: product_name, onPress: () => showReturn(itemId) }}
      >
        {text}
      </InlineAlert>
    ) : null;
  });
}

function taskOf({ return: returned }: ReturnableItem): string | undefined {
  if (!returned) return undefined;
  const { state, destination, handover_deadline_at: deadline, refund_amount } = returned;
  if (isOffered('payout', returned)) return `${formatUgx(refund_amount)} is approved. Ask for it at the return below.`;
  if (state !== 'RETURN_REQUESTED') return undefined;
  const place = destination?.name ? ` at ${destination.name}` : '';
  return `Hand this item over${place}${deadline ? ` by ${formatDateTime(deadline)}` : ''}. See the return below.`;
}
