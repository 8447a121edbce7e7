/*
 * Lays out one order as a column of parts, each of which leaves itself out when it has nothing to
 * show. useBusinessOrder is called once here and its result goes down as open, so the parts that
 * take steps share one busy state, one open question and one last outcome. Calling the hook again
 * in a part would risk splitting that state.
 */
import { Button, InlineAlert, IntoView, QueryState, Stack, ThemedText } from '@marevo/ui';
import type { BusinessOrder } from '../../records/business/orders';
import { BackTo } from '../page/BackTo';
import { BusinessOrderSummary } from './BusinessOrderSummary';
import { ClaimCard } from './ClaimCard';
import { CollectGoods } from './CollectGoods';
import { OrderUpdates } from './OrderUpdates';
import { OrderPayment } from './payment/OrderPayment';
import { WhatArrived } from './receiving/WhatArrived';
import { takesActions, useBusinessOrder } from './useBusinessOrder';

interface BusinessOrderViewProps {
  orderId: string;
  onBack: () => void;
}

/** One order, from its payment to the count of what arrived. */
export function BusinessOrderView({ orderId, onBack }: BusinessOrderViewProps) {
  const open = useBusinessOrder(orderId);
  const { query, busy, forgetOutcome } = open;
  // The outcome of the last step is dropped before the read starts, so that old words do not stand
  // beside newer facts. The read is not awaited: the button follows query.isFetching instead.
  const refresh = () => {
    forgetOutcome();
    void query.refetch();
  };
  return (
    <Stack gap={4}>
      <IntoView>
        <BackTo label="All orders" onBack={onBack} />
      </IntoView>
      <Button variant="secondary" icon="refresh" disabled={busy || query.isFetching} onPress={refresh}>
        {busy || query.isFetching ? 'Checking…' : 'Refresh order'}
      </Button>
      <QueryState query={query} skeleton={<ThemedText>Getting the order…</ThemedText>}>
        {(order) => (
          <>
            <ModeNotice order={order} />
            <BusinessOrderSummary order={order} isPaymentUnclear={open.isPaymentUnclear} />
            <CollectGoods order={order} open={open} />
            <OrderUpdates updates={order.updates} />
            <OrderPayment order={order} open={open} />
            <WhatArrived order={order} open={open} />
            {order.claims.map((claim) => (
              <ClaimCard key={claim.id} claim={claim} order={order} open={open} />
            ))}
          </>
        )}
      </QueryState>
    </Stack>
  );
}

/**
 * Says nothing for an order with live actions. Otherwise takesActions separates an order that can
 * be tried out with simulated money from one that takes no payment at all.
 */
function ModeNotice({ order }: { order: BusinessOrder }) {
  if (order.liveActions) return null;
  return (
    <InlineAlert tone="warning">
      {takesActions(order)
        ? 'Test actions use simulated money only.'
        : 'Business payments are not available right now.'}
    </InlineAlert>
  );
}
