import { Button, Card, failureOf, LoadError, Select, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { offeredPlaces, type UsedCheckout } from './useUsedCheckout';

interface PlaceChoiceProps {
  checkout: UsedCheckout;
  disabled: boolean;
}

/** To which of the customer's places the things are brought. */
export function PlaceChoice({ checkout: { places, choices, choose }, disabled }: PlaceChoiceProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText>Choose a place in the seller's town.</ThemedText>
        {places.isError && <LoadError compact {...failureOf(places)} />}
        {places.data && (
          <Select
            label="Delivery location"
            icon="location"
            value={choices.placeId}
            options={offeredPlaces(places.data).map(({ saved_location_id: value, label }) => ({ value, label }))}
            emptyText="No place is saved yet. Add one under “My places”."
            disabled={disabled}
            onValueChange={(placeId) => choose({ placeId })}
          />
        )}
        {places.isLoading && <ThemedText tone="muted">Loading locations…</ThemedText>}
        <Button variant="secondary" disabled={disabled} onPress={() => navigation.navigate('SavedLocations')}>
          My places
        </Button>
      </Stack>
    </Card>
  );
}
