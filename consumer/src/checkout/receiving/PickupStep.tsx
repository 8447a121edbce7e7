import { ChoiceCard, InlineAlert, LoadingSkeleton, StepSection, ThemedText } from '@marevo/ui';
import type { Checkout } from '../useCheckout';

/** The second step of an order that is collected at a pickup point nearby. */
export function PickupStep({ checkout: { kind, places, choose } }: { checkout: Checkout }) {
  const { data: stations } = places.stations;
  return (
    <StepSection step={2} title={kind === 'plain' ? 'PUDO' : 'Choose a pickup point'}>
      {places.isFindingStations && <LoadingSkeleton shape="list" rows={2} />}
      {stations?.map(({ station_id, operator_name, address, distance_meters }) => (
        <ChoiceCard
          key={station_id}
          icon="warehouse"
          label={operator_name}
          hint={address}
          trailing={`${(distance_meters / 1000).toFixed(1)} km`}
          selected={station_id === places.stationId}
          onPress={() => choose({ type: 'station', stationId: station_id })}
        />
      ))}
      {stations?.length === 0 && (
        <InlineAlert>No PUDO is near you yet. Choose another way to get your order.</InlineAlert>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        {kind === 'parts'
          ? 'Collect your order here. Give the staff your 4 numbers only after checking the part.'
          : 'You collect from the PUDO and confirm the handover with your PIN.'}
      </ThemedText>
    </StepSection>
  );
}
