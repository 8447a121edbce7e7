import { ChoiceCard } from '@marevo/ui';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';

/** The customer's places, and the way to another one. */
export function PlaceCards({ checkout: { places, choices, choose } }: { checkout: Checkout }) {
  return (
    <>
      {places.saved.map(({ saved_location_id: placeId, label }) => (
        <ChoiceCard
          key={placeId}
          icon="home"
          label={label}
          selected={placeId === choices.placeId}
          onPress={() => choose({ type: 'place', placeId })}
        />
      ))}
      <ChoiceCard
        icon="plus"
        label="Add a place"
        selected={choices.placeId === NEW_PLACE}
        onPress={() => choose({ type: 'place', placeId: NEW_PLACE })}
      />
    </>
  );
}
