import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getMerchantNotices } from '../../api/calls/orderTrust';

/** What the shops of an order have to say about it. */
export function MerchantNotices({ orderId }: { orderId: string }) {
  const { data } = useQuery({
    queryKey: ['merchant-notices', orderId],
    queryFn: () => getMerchantNotices(orderId),
    retry: false,
  });
  return data?.notices?.map(({ order_line_id, text }) => <InlineAlert key={order_line_id + text}>{text}</InlineAlert>);
}
