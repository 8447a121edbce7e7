import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderReturnsQuery } from './orderReturnsQuery';
import { useShowReturn } from './useShowReturn';

/** For whoever writes to the support about goods that may simply go back. */
export function ReturnInstead({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderReturnsQuery(orderId), enabled: false });
  const showReturn = useShowReturn();
  const item = data?.find(({ can_request }) => can_request);
  return (
    item && (
      <InlineAlert action={{ label: 'Go to returns', onPress: () => showReturn(item.order_line_item_id) }}>
        You can send it back without waiting for an answer.
      </InlineAlert>
    )
  );
}
