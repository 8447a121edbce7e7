import { countOf, InlineAlert, TapShield } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { request } from '../session/request';

interface WholesaleOrders {
  purchase_orders: {
    /** Such as "AWAITING_PAYMENT". */
    lifecycle: string;
    /** A payment is on its way. */
    payment_pending: boolean;
  }[];
}

/** How many wholesale orders wait for the customer. The server refuses to say so where there is no business. */
const waitingWholesaleQuery = (assistanceId?: string) =>
  queryOptions({
    queryKey: ['agent-customer-wholesale', assistanceId],
    queryFn: async () => {
      const path = '/agents/wholesale-discovery/purchase-orders';
      const { purchase_orders } = await request<WholesaleOrders>(path, { assistanceId });
      return purchase_orders.filter(
        ({ lifecycle, payment_pending }) =>
          lifecycle === 'AT_PUDO' || (lifecycle === 'AWAITING_PAYMENT' && !payment_pending),
      ).length;
    },
    enabled: assistanceId !== undefined,
  });

interface WaitingWholesaleProps {
  /** The customer's context. Left out while nothing may be read. */
  assistanceId?: string;
}

/** Tells of wholesale orders that expire unless somebody pays or collects them. Only the shop shows them. */
export function WaitingWholesale({ assistanceId }: WaitingWholesaleProps) {
  const { data, error } = useQuery(waitingWholesaleQuery(assistanceId));
  /** Stays until the next answer: after a shop, a read that merely fails tells nothing new. */
  const [count, setCount] = useState(0);
  const now = isDefiniteRefusal(error) ? 0 : data;
  if (now !== undefined && now !== count) setCount(now);
  const [hasStood, setHasStood] = useState(false);
  if (count > 0 && !hasStood) setHasStood(true);
  return (
    <>
      {count > 0 && (
        <InlineAlert tone="warning" title={`${countOf(count, 'wholesale order')} to pay or collect`}>
          Tap "Buy wholesale", then "My orders".
        </InlineAlert>
      )}
      {/* The notice comes and goes late, and moves all that stands below it, such as "Delete customer details". */}
      {hasStood && <TapShield key={String(count > 0)} forNewcomer />}
    </>
  );
}
