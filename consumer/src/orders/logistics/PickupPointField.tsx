import { failureOf, LoadError, LoadingSkeleton, placeText, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { toLatLng } from '../../places/latLng';
import { deliveryLocationQuery, nearbyPointsQuery, savedLocationsQuery } from '../../places/placeQueries';
import { usualPlace } from '../../places/usualPlace';

interface PickupPointFieldProps {
  /** The id of the pickup point. */
  value: string;
  onChange: (id: string) => void;
  error?: string;
}

/** Another pickup point for a parcel: one near the customer's place, or one whose id the user knows. */
export function PickupPointField({ value, onChange, error }: PickupPointFieldProps) {
  const { points, isLoading, failed } = usePointsNearby();
  const isListed = points.some(({ station_id }) => station_id === value);
  if (points.length > 0 && (isListed || value === '')) {
    const options = points.map(({ station_id, operator_name, address }) => ({
      value: station_id,
      label: placeText(operator_name, address),
    }));
    return (
      <Stack gap={1}>
        <Select
          label="Another PUDO (optional)"
          options={[{ value: '', label: 'Choose' }, ...options]}
          value={value}
          onValueChange={onChange}
        />
        {error && (
          <ThemedText variant="bodySmall" tone="alert" accessibilityLiveRegion="polite">
            {error}
          </ThemedText>
        )}
      </Stack>
    );
  }
  // Hardly anybody knows an id, so it is asked for only if no pickup point can be named.
  if (value === '' && isLoading) return <LoadingSkeleton rows={1} />;
  if (value === '' && failed) return <LoadError compact {...failureOf(failed)} title="Couldn't load pickup points" />;
  return (
    <TextInput
      label="Another PUDO (optional, its id)"
      autoCapitalize="none"
      autoCorrect={false}
      value={value}
      onChangeText={onChange}
      error={error}
    />
  );
}

function usePointsNearby() {
  const saved = useQuery(savedLocationsQuery);
  const { data, isError } = useQuery(deliveryLocationQuery);
  const places = saved.data;
  const deliverTo = data ?? (isError ? {} : undefined);
  const placeId = deliverTo && usualPlace(places, deliverTo);
  const place = places?.find(({ saved_location_id }) => saved_location_id === placeId);
  const nearby = useQuery(nearbyPointsQuery(place && toLatLng(place)));
  return {
    points: nearby.data ?? [],
    isLoading: saved.isLoading || nearby.isLoading,
    // If Marevo refuses to name pickup points, trying again is of no use: the user can only type an id.
    failed: [saved, nearby].find(({ data, error }) => !data && error && !isDefiniteRefusal(error)),
  };
}
