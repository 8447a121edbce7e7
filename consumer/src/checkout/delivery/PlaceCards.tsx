import { ChoiceCard, failureOf, IntoView, LoadError, LoadingSkeleton, placeText, Stack } from '@marevo/ui';
import type { SavedLocation } from '../../api/calls/savedLocations';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { NewPlace } from './NewPlace';

/** The customer's places, and the way to another one. */
export function PlaceCards({ checkout }: { checkout: Checkout }) {
  const { places, choices, choose } = checkout;
  const { savedRead } = places;
  const isNew = choices.placeId === NEW_PLACE;
  return (
    <>
      {savedRead.isLoading && <LoadingSkeleton rows={1} label="Loading the saved places" />}
      {savedRead.isError && !savedRead.data && (
        <LoadError compact {...failureOf(savedRead)} title="Could not load the saved places" />
      )}
      {places.saved.map(({ saved_location_id: placeId, label, ...place }) => (
        <ChoiceCard
          key={placeId}
          icon="home"
          label={label}
          hint={addressOf(place)}
          selected={placeId === choices.placeId}
          onPress={() => choose({ type: 'place', placeId: placeId === choices.placeId ? null : placeId })}
        />
      ))}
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

/** Who shops for many customers doesn't know each one's "Home". */
const addressOf = (place: Omit<SavedLocation, 'saved_location_id' | 'label'>) => {
  const { reverse_geocoded_text, building, unit, entrance, landmarks, delivery_instructions } = place;
  return placeText(reverse_geocoded_text, building, unit, entrance, landmarks, delivery_instructions);
};
