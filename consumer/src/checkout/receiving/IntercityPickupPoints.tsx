import { failureOf, InlineAlert, LoadError, LoadingSkeleton, ThemedText } from '@marevo/ui';
import type { Checkout } from '../useCheckout';
import { PickupPointCards } from './PickupPointCards';

/** The pickup points that take parcels from other cities. */
export function IntercityPickupPoints({ checkout }: { checkout: Checkout }) {
  const { places, choices, choose, request, isRefused } = checkout;
  const { intercity, intercityRead: read } = places;
  // The price tells whether Marevo finds a point by itself. If the tapped one is gone, nothing was priced.
  const isMissing = read.data?.length === 0 && (isRefused || !request);
  return (
    <>
      <ThemedText variant="bodySmall" tone="muted">
        Items from another city wait for you at a Marevo PUDO in your city; there is no final delivery. Choose the PUDO,
        or leave it and Marevo uses the nearest one.
      </ThemedText>
      {read.isLoading && <LoadingSkeleton shape="list" rows={2} />}
      {read.isError && <LoadError compact {...failureOf(read)} />}
      <PickupPointCards
        points={intercity.map(({ pudo_id, name, address, receives_from }) => {
          const from = receives_from.length > 0 && `Receives from ${receives_from.join(', ')}`;
          return { id: pudo_id, label: name, hint: [address, from].filter(Boolean).join(' · ') };
        })}
        chosen={choices.intercityId}
        onChoose={(stationId) => choose({ type: 'intercity', stationId })}
      />
      {isMissing && (
        <InlineAlert tone="warning">
          No PUDO in your city takes items from other cities yet. Choose another way to get your order.
        </InlineAlert>
      )}
    </>
  );
}
