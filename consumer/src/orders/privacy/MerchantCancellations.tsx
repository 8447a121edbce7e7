import { TapShield } from '@marevo/ui';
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
  const cancellations = data?.cancellations ?? [];
  return (
    <>
      {cancellations.map((one) => (
        <MerchantCancellationCard key={one.merchant_cancellation_id} cancellation={one} note={data?.note} />
      ))}
      {/* They come late, and push "Call" to where "Show my PIN" has been. */}
      {cancellations.length > 0 && <TapShield key={cancellations.length} />}
    </>
  );
}
