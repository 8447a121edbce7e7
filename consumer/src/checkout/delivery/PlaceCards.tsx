import { ChoiceCard, IntoView, placeText, Stack } from '@marevo/ui';
import type { SavedLocation } from '../../api/calls/savedLocations';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { NewPlace } from './NewPlace';

/** The customer's places, and the way to another one. */
export function PlaceCards({ checkout }: { checkout: Checkout }) {
  const { places, choices, choose } = checkout;
  const isNew = choices.placeId === NEW_PLACE;
  return (
    <>
      {places.saved.map(({ saved_location_id: placeId, label, ...place }, _, all) => (
        <ChoiceCard
          key={placeId}
          icon="home"
          label={label}
          hint={all.filter((one) => one.label === label).length > 1 && addressOf(place)}
          selected={placeId === choices.placeId}
          onPress={() => choose({ type: 'place', placeId })}
        />
      ))}
      <IntoView on={Number(isNew)}>
        <Stack gap={3}>
          <ChoiceCard
            icon="plus"
            label="Add a place"
            selected={isNew}
            onPress={() => choose({ type: 'place', placeId: NEW_PLACE })}
          />
          {isNew && <NewPlace checkout={checkout} />}
        </Stack>
      </IntoView>
    </>
  );
}

type Address = Pick<SavedLocation, 'reverse_geocoded_text' | 'building' | 'landmarks' | 'delivery_instructions'>;

/** Tells places of one name apart. */
const addressOf = ({ reverse_geocoded_text, building, landmarks, delivery_instructions }: Address) =>
  placeText(reverse_geocoded_text, building, landmarks, delivery_instructions);
