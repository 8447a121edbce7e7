import { TapShield } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { CLOSED_LINE_STATES, type OrderLine, type OrderRecord } from '../../records/orders/orderRecord';
import { MerchantCancellationCard } from './MerchantCancellationCard';
import { merchantCancellationsQuery } from './merchantCancellationsQuery';

interface MerchantCancellationsProps {
  orderId: string;
  /** Missing until the page has read it. */
  record?: OrderRecord | null;
}

/** What the shops of an order cancelled, why, and what comes back for it. */
export function MerchantCancellations({ orderId, record }: MerchantCancellationsProps) {
  const { data } = useQuery(merchantCancellationsQuery(orderId));
  const cancellations = data?.cancellations ?? [];
  const lines = record?.lines ?? [];
  const cancelled = lines.filter(isCancelledByShop);
  const isAll = lines.length === 1 && cancelled.length === 1;
  // No cancellation names its part: only where there is one of each, it is known what was cancelled.
  const part = cancellations.length === 1 && cancelled.length === 1 ? cancelled[0]?.order_line_id : undefined;
  const goods = record?.purchased_items?.filter((item) => item.order_line_id === part && !item.prepared_food);
  return (
    <>
      {cancellations.map((one) => (
        <MerchantCancellationCard
          key={one.merchant_cancellation_id}
          cancellation={one}
          isAll={isAll}
          goods={goods ?? []}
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
