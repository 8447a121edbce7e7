/*
 * Switches between the list and one open order by a single state: with no orderId the list shows.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { BusinessOrderView } from './BusinessOrderView';
import { OrderList } from './OrderList';

/** What the business has ordered wholesale: to pay, to collect and to count. */
export function BusinessTransactions() {
  const [orderId, setOrderId] = useState<string>();
  const [seenId, setSeenId] = useState<string>();
  // The id is kept as seenId before it is cleared, so that the list can bring that row back into
  // view.
  const close = () => {
    setSeenId(orderId);
    setOrderId(undefined);
  };
  return (
    <Stack gap={4}>
      <ThemedText variant="heading" accessibilityRole="header">
        Orders and deliveries
      </ThemedText>
      {orderId === undefined ? (
        <OrderList seenId={seenId} onOpen={setOrderId} />
      ) : (
        <BusinessOrderView key={orderId} orderId={orderId} onBack={close} />
      )}
    </Stack>
  );
}
