/*
 * Offers a button and, once it is tapped, reads and shows the terms for paying this order bit by
 * bit. Terms picks one view in a fixed order: offline, failed, loaded, still loading. Offer then
 * lists the groups it was given and starts nothing.
 */
import { Button, Card, countOf, LoadingSkeleton, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { previewOrderInstalments } from '../../api/calls/instalments';
import { exactUgx } from '../../instalments/instalmentMoney';
import { useLive } from '../../instalments/useLive';
import type { InstalmentOffer } from '../../records/InstalmentOffer';

/** Shows, on a tap, the terms on which this order could be paid bit by bit. The client refuses that to agents. */
export function WholesaleInstalmentPreview({ id }: { id: string }) {
  // Terms is mounted only after the tap, and its read begins there, so an order that is merely
  // looked at costs no request. Nothing sets this back while the component stays mounted.
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen) return <Terms orderId={id} />;
  return (
    <Button block variant="secondary" onPress={() => setIsOpen(true)}>
      See Pay bit by bit option
    </Button>
  );
}

function Terms({ orderId }: { orderId: string }) {
  // The order id is part of the name, which keeps the terms of different orders apart.
  const { query, online } = useLive({ name: ['preview', orderId], read: () => previewOrderInstalments(orderId) });
  const { data, isError, isFetching, refetch } = query;
  // Comes before the failure and the data, so being offline hides both.
  if (!online) return <ThemedText>Connect to check payment options.</ThemedText>;
  // Tested ahead of data, so terms from an earlier read don't show after a failed one.
  if (isError) {
    return (
      <Card>
        <Stack gap={3}>
          <ThemedText>Pay bit by bit is not available for this order.</ThemedText>
          <Button variant="secondary" loading={isFetching} onPress={() => void refetch()}>
            Check again
          </Button>
        </Stack>
      </Card>
    );
  }
  return data ? <Offer offer={data} /> : <LoadingSkeleton rows={2} />;
}

/**
 * Each group gets its own three lines; without groups, the heading and the closing note remain.
 */
const Offer = ({ offer }: { offer: InstalmentOffer }) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="heading">Pay bit by bit</ThemedText>
      {offer.groups.map(({ total, initialMinimum, completionDays }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the groups have no names, and none has a state
        <Stack key={index} gap={1}>
          <ThemedText>{`Goods: ${exactUgx(total)}`}</ThemedText>
          <ThemedText>{`First payment: ${exactUgx(initialMinimum)}`}</ThemedText>
          <ThemedText>{`Finish in ${countOf(completionDays, 'day')}`}</ThemedText>
        </Stack>
      ))}
      <ThemedText variant="bodySmall" tone="muted">
        Receive stock after finishing payment. Not available to start yet.
      </ThemedText>
    </Stack>
  </Card>
);
