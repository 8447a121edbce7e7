import { formatDateTime, InlineAlert, ThemedText } from '@marevo/ui';
import type { TrackedParcel } from '../../records/orders/orderTracking';
import type { FoodOrder } from './useFoodOrder';

/** When the kitchen and the delivery should be done. */
export function FoodEstimates({ food: { kitchen, parcels } }: { food: FoodOrder }) {
  const isLate = parcels.some(({ finished, late }) => !finished && late);
  return (
    <>
      {kitchen?.overdue && (
        <InlineAlert tone="warning">
          The restaurant’s preparation estimate has passed. We are checking for an update.
        </InlineAlert>
      )}
      {kitchen && !kitchen.overdue && (
        <ThemedText>
          {`Restaurant estimates food ready around ${formatDateTime(kitchen.at)}. This is not the delivery time.`}
        </ThemedText>
      )}
      {isLate ? (
        <InlineAlert tone="warning">
          Your delivery is taking longer than estimated. You can contact Marevo below.
        </InlineAlert>
      ) : (
        deliveryEstimates(parcels).map((estimate) => <ThemedText key={estimate}>{estimate}</ThemedText>)
      )}
    </>
  );
}

function deliveryEstimates(parcels: readonly TrackedParcel[]): string[] {
  const estimates = parcels.flatMap(({ finished, estimate }) =>
    !finished && estimate?.status === 'ESTIMATED' && estimate.latest
      ? [{ earliest: estimate.earliest || estimate.latest, latest: estimate.latest }]
      : [],
  );
  return estimates.map(({ earliest, latest }, index) => {
    const part = estimates.length > 1 ? ` (part ${index + 1})` : '';
    const until = earliest === latest ? '' : ` – ${formatDateTime(latest)}`;
    return `Delivery estimate${part}: ${formatDateTime(earliest)}${until}`;
  });
}
