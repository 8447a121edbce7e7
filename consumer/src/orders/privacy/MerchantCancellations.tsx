import { TapShield } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { CLOSED_LINE_STATES, type OrderLine } from '../../records/orders/orderRecord';
import { MerchantCancellationCard } from './MerchantCancellationCard';
import { merchantCancellationsQuery } from './merchantCancellationsQuery';

interface MerchantCancellationsProps {
  orderId: string;
  /** What each shop sends. */
  lines: readonly OrderLine[];
}

/** What the shops of an order cancelled, why, and what comes back for it. */
export function MerchantCancellations({ orderId, lines }: MerchantCancellationsProps) {
  const { data } = useQuery(merchantCancellationsQuery(orderId));
  const cancellations = data?.cancellations ?? [];
  const isAll = lines.length === 1 && lines.every(isCancelledByShop);
  return (
    <>
      {cancellations.map((one) => (
        <MerchantCancellationCard
          key={one.merchant_cancellation_id}
          cancellation={one}
          isAll={isAll}
          note={data?.note}
        />
      ))}
      {/* A late cancellation pushes "Call" to where "Show my PIN" has been: a tap for the PIN must not call. */}
      {cancellations.length > 0 && <TapShield key={cancellations.length} />}
    </>
  );
}

/** Whether the shop cancelled all that it was to send: not if the customer has cancelled the rest, or received it. */
const isCancelledByShop = ({ line_state, fulfillmentGroup }: OrderLine) =>
  CLOSED_LINE_STATES.has(line_state) && line_state !== 'CUSTOMER_CANCELLED' && !fulfillmentGroup?.pin_confirmed_at;
