import { Button, ThemedText } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import { AddressDetailsForm } from '../../places/AddressDetailsForm';
import { LabelChips } from '../../places/LabelChips';
import { LocationPicker } from '../../places/LocationPicker';
import { missingInPlace, type PlaceFormAction } from '../../places/placeForm';
import { freeName } from '../../places/usualNames';
import { WayQuestion } from '../../places/WayQuestion';
import { MissingPart } from '../MissingPart';
import { isLocating } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { PlaceRefusal } from './PlaceRefusal';

/** A place that is not saved yet: used once, or saved with an order that is brought there. */
export function NewPlace({ checkout }: { checkout: Checkout }) {
  const { choices, choose, choosing, places } = checkout;
  const newPlace = useSyncExternalStore(choosing.subscribe, () => choosing.getView().choices.newPlace);
  const isSavable = choices.mode === 'DOOR';
  const savesPlace = isSavable && choices.savesPlace;
  const { point, captureMethod, label, details, mapWardId } = newPlace;
  const change = (action: PlaceFormAction) => choose({ type: 'newPlace', change: action });
  // The agent's own position gets no name by itself: saved as "Home", it would get the customer's next order.
  const proposedName = captureMethod === 'PIN_DROP' ? freeName(places.saved) : '';
  const noteMark = (isLoose: boolean) => {
    checkout.noteLooseMark(isLoose);
    // Ends "Deliver here": a position that is found later would close the map, and the order would go there.
    if (isLoose && isLocating(choices)) choose({ type: 'search' });
  };
  return (
    <>
      <LocationPicker
        // "Deliver here" brings a point from outside the picker, which then starts afresh there: its map closes.
        key={choices.timesFound}
        value={point}
        onChange={(chosen) => change({ type: 'point', point: chosen })}
        onPreview={(placeName) => change({ type: 'named', placeName })}
        onCaptureMethod={(method) => change({ type: 'captured', method })}
        onLooseMark={noteMark}
        onAreaHint={(area) => change({ type: 'areaFound', area })}
      />
      {isSavable && (
        <MissingPart taps={checkout.missed.placeDetails}>
          {savesPlace && <WayQuestion form={newPlace} change={change} />}
          {/* Stands above the fields, so that nobody describes the way to a place that is refused. */}
          <PlaceRefusal checkout={checkout} />
          <Button
            variant="secondary"
            expanded={savesPlace}
            onPress={() => choose({ type: 'savesPlace', wanted: !savesPlace, label: proposedName })}
          >
            {savesPlace ? 'Do not save' : 'Save this place'}
          </Button>
          {/* The order names only the point of a place that is used once. */}
          {!savesPlace && (
            <ThemedText variant="bodySmall" tone="muted">
              Save it to say how to find the door.
            </ThemedText>
          )}
          {savesPlace && (
            <>
              {/* Asks for a point first: words alone bring no order there. */}
              {!point && <ThemedText>{missingInPlace(newPlace)}</ThemedText>}
              <LabelChips label={label} onChange={(typed) => change({ type: 'label', label: typed })} />
              <AddressDetailsForm
                value={details}
                onChange={(typed) => change({ type: 'details', details: typed })}
                requireArea
                mapWardId={mapWardId}
              />
            </>
          )}
        </MissingPart>
      )}
    </>
  );
}
