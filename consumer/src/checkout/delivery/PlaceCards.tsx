import { Button, ChoiceCard, failureOf, IntoView, LoadError, LoadingSkeleton, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isUnchecked } from '../../places/isUnchecked';
import { placeAddress } from '../../places/placeAddress';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { NewPlace } from './NewPlace';

/** The customer's places, and the way to another one. */
export function PlaceCards({ checkout }: { checkout: Checkout }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { places, choices, choose } = checkout;
  const { savedRead } = places;
  const isNew = choices.placeId === NEW_PLACE;
  return (
    <>
      {savedRead.isLoading && <LoadingSkeleton rows={1} label="Loading the saved places" />}
      {savedRead.isError && !savedRead.data && (
        <LoadError compact {...failureOf(savedRead)} title="Could not load the saved places" />
      )}
      {places.saved.map(({ saved_location_id: placeId, label, ...place }) => {
        const isChosen = placeId === choices.placeId;
        return (
          <Fragment key={placeId}>
            <IntoView on={Number(placeId === choices.foundId)} comesLate>
              <ChoiceCard
                icon="home"
                label={label}
                hint={placeAddress(place)}
                selected={isChosen}
                onPress={() => choose({ type: 'place', placeId: isChosen ? null : placeId })}
              />
            </IntoView>
            {isChosen && isUnchecked(place) && (
              <>
                <ThemedText variant="bodySmall" tone="alert">
                  Please check this place on the map.
                </ThemedText>
                <Button variant="secondary" onPress={() => navigation.navigate('SavedLocations')}>
                  My places
                </Button>
              </>
            )}
          </Fragment>
        );
      })}
      <IntoView on={Number(isNew)} comesLate>
        <Stack gap={3}>
          <ChoiceCard
            icon="plus"
            label="Add a place"
            selected={isNew}
            onPress={() => choose({ type: 'place', placeId: isNew ? null : NEW_PLACE })}
          />
          {isNew && <NewPlace checkout={checkout} />}
        </Stack>
      </IntoView>
    </>
  );
}
