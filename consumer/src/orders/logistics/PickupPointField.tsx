import { placeText, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { toLatLng } from '../../places/latLng';
import { deliveryLocationQuery, nearbyPointsQuery, savedLocationsQuery } from '../../places/placeQueries';
import { usualPlace } from '../../places/usualPlace';

interface PickupPointFieldProps {
  /** Its id. */
  value: string;
  onChange: (id: string) => void;
  error?: string;
}

/** Another pickup point for a parcel: one near the customer's place, or one whose id somebody knows. */
export function PickupPointField({ value, onChange, error }: PickupPointFieldProps) {
  const points = usePointsNearby();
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
  const { data: places } = useQuery(savedLocationsQuery);
  const { data, isError } = useQuery(deliveryLocationQuery);
  const deliverTo = data ?? (isError ? {} : undefined);
  const placeId = deliverTo && usualPlace(places, deliverTo);
  const place = places?.find(({ saved_location_id }) => saved_location_id === placeId);
  return useQuery(nearbyPointsQuery(place && toLatLng(place))).data ?? [];
}
