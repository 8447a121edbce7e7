/*
 * Lets the customer pick the saved place to which a second-hand order is brought. The drop-down
 * takes its options from offeredPlaces, which leaves out places still to be checked on the map,
 * and the picked id goes to choose, from which the checkout builds the destination and its price.
 * Places left out are named in a hint, so the customer learns why they are missing.
 */
import { Button, Card, failureOf, LoadError, Select, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isUnchecked } from '../../places/isUnchecked';
import { placeAddress } from '../../places/placeAddress';
import { offeredPlaces, type UsedCheckout } from './useUsedCheckout';

interface PlaceChoiceProps {
  checkout: UsedCheckout;
  disabled: boolean;
}

/** To which of the customer's places the things are brought. */
export function PlaceChoice({ checkout: { places, choices, choose }, disabled }: PlaceChoiceProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const unchecked = places.data?.filter(isUnchecked).map(({ label }) => `"${label}"`);
  // Undefined while nothing has loaded and when no place is unchecked, so the hint then stays
  // away. If every saved place is unchecked, this text also fills the empty list, where "No place
  // is saved yet" would be untrue.
  const toCheck = unchecked?.length ? `Check ${unchecked.join(', ')} on the map under "My places" first.` : undefined;
  const chosen = places.data?.find((place) => place.saved_location_id === choices.placeId);
  const address = chosen && placeAddress(chosen);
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
            emptyText={toCheck || 'No place is saved yet. Add one under "My places".'}
            disabled={disabled}
            onValueChange={(placeId) => choose({ placeId })}
          />
        )}
        {address && <ThemedText tone="muted">{address}</ThemedText>}
        {toCheck && <ThemedText tone="muted">{toCheck}</ThemedText>}
        {places.isLoading && <ThemedText tone="muted">Loading locations…</ThemedText>}
        <Button variant="secondary" disabled={disabled} onPress={() => navigation.navigate('SavedLocations')}>
          My places
        </Button>
      </Stack>
    </Card>
  );
}
