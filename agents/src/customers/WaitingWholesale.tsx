import { countOf, InlineAlert, TapShield } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { request } from '../session/request';
import { FailureOf } from '../shared/FailureOf';
import type { ActionFailure } from '../shared/useAgentAction';

interface WholesaleOrders {
  purchase_orders: {
    purchase_order_id: string;
    /** Such as "AWAITING_PAYMENT". */
    lifecycle: string;
    /** A payment is on its way. */
    payment_pending: boolean;
  }[];
}

/** The ids of the wholesale orders that wait for the customer. The server refuses to say so where there is no business. */
const waitingWholesaleQuery = (assistanceId?: string) =>
  queryOptions({
    queryKey: ['agent-customer-wholesale', assistanceId],
    queryFn: async () => {
      const path = '/agents/wholesale-discovery/purchase-orders';
      const { purchase_orders } = await request<WholesaleOrders>(path, { assistanceId });
      return purchase_orders
        .filter(
          ({ lifecycle, payment_pending }) =>
            lifecycle === 'AT_PUDO' || (lifecycle === 'AWAITING_PAYMENT' && !payment_pending),
        )
        .map(({ purchase_order_id }) => purchase_order_id);
    },
    enabled: assistanceId !== undefined,
  });

const NONE: string[] = [];

interface WaitingWholesaleProps {
  /** The customer's context. Left out while nothing may be read. */
  assistanceId?: string;
  /** Left out while no shop may open. */
  onOpen?: (orderId: string) => void;
  /** The order that was tapped, until it opens. */
  opening?: string;
  failure?: ActionFailure;
}

/** Tells of wholesale orders that expire unless somebody pays or collects them, and leads to the first of them. */
export function WaitingWholesale({ assistanceId, onOpen, opening, failure }: WaitingWholesaleProps) {
  const { data, error } = useQuery(waitingWholesaleQuery(assistanceId));
  /** Stays until the next answer: after a shop, a read that merely fails tells nothing new. */
  const [orders, setOrders] = useState(NONE);
  const now = isDefiniteRefusal(error) ? NONE : data;
  if (now !== undefined && now !== orders) setOrders(now);
  const [first] = orders;
  const [hasStood, setHasStood] = useState(false);
  if (first && !hasStood) setHasStood(true);
  return (
    <>
      {first && (
        <InlineAlert
          tone="warning"
          title={`${countOf(orders.length, 'wholesale order')} to pay or collect`}
          action={onOpen && { label: 'Open order', loading: opening === first, onPress: () => onOpen(first) }}
        />
      )}
      {first && <FailureOf action={first} failure={failure} />}
      {/* The notice comes and goes late, and moves all that stands below it, such as "Delete customer details". */}
      {hasStood && <TapShield key={String(first !== undefined)} forNewcomer />}
    </>
  );
}
