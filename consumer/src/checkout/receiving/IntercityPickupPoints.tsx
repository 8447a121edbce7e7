import { ThemedText } from '@marevo/ui';
import type { Checkout } from '../useCheckout';
import { PickupPointCards } from './PickupPointCards';

/** The pickup points that take parcels from other cities. */
export function IntercityPickupPoints({ checkout: { places, choices, choose } }: { checkout: Checkout }) {
  return (
    <>
      <ThemedText variant="bodySmall" tone="muted">
        Items from another city wait for you at a Marevo PUDO in your city; there is no final delivery. Choose the PUDO,
        or leave it and Marevo uses the nearest one.
      </ThemedText>
      <PickupPointCards
        points={places.intercity.map(({ pudo_id, name, address, receives_from }) => {
          const from = receives_from.length > 0 && `Receives from ${receives_from.join(', ')}`;
          return { id: pudo_id, label: name, hint: [address, from].filter(Boolean).join(' · ') };
        })}
        chosen={choices.intercityId}
        onChoose={(stationId) => choose({ type: 'intercity', stationId })}
      />
    </>
  );
}
