import { useQuery } from '@tanstack/react-query';
import { getMerchantCancellations } from '../../api/calls/privacy';
import { MerchantCancellationCard } from './MerchantCancellationCard';

/** What the shops of an order cancelled, why, and what comes back for it. */
export function MerchantCancellations({ orderId }: { orderId: string }) {
  const { data } = useQuery({
    queryKey: ['merchant-cancellations', orderId],
    queryFn: () => getMerchantCancellations(orderId),
    retry: false,
  });
  return data?.cancellations.map((one) => (
    <MerchantCancellationCard key={one.merchant_cancellation_id} cancellation={one} note={data.note} />
  ));
}
