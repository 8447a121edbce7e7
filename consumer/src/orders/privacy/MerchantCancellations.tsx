import { TapShield } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { MerchantCancellationCard } from './MerchantCancellationCard';
import { merchantCancellationsQuery } from './merchantCancellationsQuery';

/** What the shops of an order cancelled, why, and what comes back for it. */
export function MerchantCancellations({ orderId }: { orderId: string }) {
  const { data } = useQuery(merchantCancellationsQuery(orderId));
  const cancellations = data?.cancellations ?? [];
  return (
    <>
      {cancellations.map((one) => (
        <MerchantCancellationCard key={one.merchant_cancellation_id} cancellation={one} note={data?.note} />
      ))}
      {/* Whatever comes late pushes "Call" to where "Show my PIN" has been. */}
      {cancellations.length > 0 && <TapShield key={cancellations.length} />}
    </>
  );
}
