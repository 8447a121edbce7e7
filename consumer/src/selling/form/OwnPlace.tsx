/*
 * Offers the seller's saved places as a private pickup location, next to the chosen pickup point.
 * The list comes from one query and the place already stored for this listing from another; a
 * choice made in the form goes before the stored one. Picking a place dispatches it to the form
 * and saves nothing by itself.
 */
import { Button, Card, InlineAlert, QueryState, Select, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { getSavedLocations } from '../../api/calls/savedLocations';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isUnchecked } from '../../places/isUnchecked';
import { ownPlaceQuery } from './sellingQueries';
import type { ListingFormView } from './useListingForm';

const PICKUP_POINT_ONLY = { value: '', label: 'PUDO only' };

/**
 * Cached places count as stale at once, so mounting the card again reads them anew. A failed read
 * is shown without automatic retries.
 */
const placesQuery = {
  queryKey: ['saved-locations', 'c2c-private-pickup'],
  queryFn: getSavedLocations,
  staleTime: 0,
  retry: false,
} as const;

/** Lets a delivery agent collect the thing at the seller's place. Not for an agent who sells for a customer. */
export function OwnPlace({ view: { form, values, canAct, work, dispatch } }: { view: ListingFormView }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const places = useQuery(placesQuery);
  // Holds what is stored for this listing. Until it has arrived, the card behaves as if no place
  // were stored.
  const { data: saved } = useQuery(ownPlaceQuery(form.listingId));
  const savedId = saved?.pickup?.savedLocationId ?? '';
  // Falls back to the stored place just when the form has no choice at all. Picking “PUDO only” is
  // a choice too, so it wins over a stored place instead of being undone by it.
  const chosen = form.ownPlace ?? savedId;
  // QueryState is told that the list is never empty, so a seller without places still gets the
  // select with “PUDO only” in it. Places that isUnchecked reports are left out. The last warning
  // needs both a chosen place and missing packed measurements.
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Collect from my place (optional)</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Keep your PUDO selected. Add your private pickup location in the same city and packed measurements to offer
          direct delivery when available. Only the assigned agent can see your exact pickup address.
        </ThemedText>
        {saved?.requiresReconfirmation && (
          <InlineAlert tone="warning">Your previous pickup address changed. Select it again.</InlineAlert>
        )}
        <QueryState query={places} compact isEmpty={() => false}>
          {(list) => (
            <Select
              label="Private pickup location"
              disabled={!canAct}
              options={[
                PICKUP_POINT_ONLY,
                ...list
                  .filter((place) => !isUnchecked(place))
                  .map(({ saved_location_id, label }) => ({ value: saved_location_id, label })),
              ]}
              value={chosen}
              onValueChange={(ownPlace) => canAct && dispatch({ type: 'ownPlaceChosen', ownPlace })}
            />
          )}
        </QueryState>
        <Button
          variant="secondary"
          size="sm"
          disabled={work.busy}
          onPress={() => navigation.navigate('SavedLocations')}
        >
          My places
        </Button>
        {!values.packed && chosen !== '' && (
          <InlineAlert tone="warning">
            Add packed weight and dimensions in “Delivery options”, below the price, before a buyer can request direct
            delivery.
          </InlineAlert>
        )}
      </Stack>
    </Card>
  );
}
