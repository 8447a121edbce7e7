/*
 * Draws the fields for a new place to deliver and saves it. The values live in `form`, which the
 * parent hands in: typing, the map and the two buttons that fill in a place all write to it
 * through `change`. At each render completePlace turns these values into either the record to send
 * or a text about what is missing, and only a record gets to `save`. The query for the delivery
 * locations gives the business place and also the list in which a saved place is recognised.
 */
import {
  AnswerAlert,
  Button,
  capturePropertyPosition,
  IntoView,
  MARK_IS_LOOSE,
  PlacePicker,
  Stack,
  TextInput,
  ThemedText,
  validPlacePoint,
} from '@marevo/ui';
import { addedSince, holds, type ShownIn, type useKeptForm, useOneAction } from '@marevo/ui/writes';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { addDeliveryLocation } from '../api/calls/deliveryPlaces';
import { getAuthToken } from '../api/clientSession';
import type { NewDeliveryLocation, WholesaleDeliveryLocation } from '../records/DeliveryPlace';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';
import { deliveryLocationsQuery } from '../shared/deliveryLocationsQuery';
import { AGENT_IS_THERE, AT_AGENT, agentPlace, completePlace, type NewPlace, registeredPlace } from './newPlace';

interface NewPlaceFormProps {
  /** Holds the place until it is saved. */
  form: ReturnType<typeof useKeptForm<NewPlace>>;
  /**
   * Stops the query and the save button. The fields and the map stay usable, as they depend on
   * `busy` alone.
   */
  disabled: boolean;
  /**
   * Runs when the write is done. DeliveryLocations passes `rows.noteAdded` here, which belongs to
   * the same rows as its list of saved places.
   */
  onSaved: () => void;
  /** Called once the place is saved, unless the user has changed it since. */
  close?: () => void;
}

/** How the list shows a place: without its point on the map. */
const SHOWN: ShownIn<WholesaleDeliveryLocation, NewDeliveryLocation> = {
  label: ({ label }) => label,
  address: ({ address }) => address,
  latitude: null,
  longitude: null,
};

/** Adds a place by its name, the way there and a point on the map. */
export function NewPlaceForm({ form, disabled, onSaved, close }: NewPlaceFormProps) {
  const { values: place, change } = form;
  const { assistedDiscovery } = useAuth();
  const { key } = useBuyer();
  const isInFront = useIsFocused();
  // DeliveryLocations builds its query from the same key, so both read one cache entry. While
  // disabled nothing is fetched, but data that is already cached still comes back, and with it the
  // button for the business place.
  const query = useQuery({ ...deliveryLocationsQuery(key), enabled: !disabled });
  const businessPlace = query.data?.business_location;
  const { write, busy: isSaving, failureOf } = useCardWrites({ record: ['new place'], query });
  const { busy: isLocating, run } = useOneAction();
  // Saving and locating lock each other out. A position that arrived during a save would otherwise
  // replace the values of the place that is being sent.
  const busy = isSaving || isLocating;
  const [locateProblem, setLocateProblem] = useState(false);
  const [isMarkLoose, setIsMarkLoose] = useState(false);
  /** How often a button has filled in the fields. Each time, the page scrolls to them. */
  const [fills, setFills] = useState(0);
  // Told beside the map: a user who types another place must see that the mark is still at the business.
  const atBusiness = businessPlace && registeredPlace(businessPlace).point;
  // A business without coordinates never counts as a match: registeredPlace parses what is missing
  // to NaN, and NaN is not equal even to itself.
  const isAtBusiness =
    place.point?.latitude === atBusiness?.latitude && place.point?.longitude === atBusiness?.longitude;
  // Either a record or a sentence for the user, told apart by `typeof`. The label " Shop " with an
  // empty address gives "Say how to find this place."; with an address and a valid point it gives
  // a record whose label is "Shop".
  const complete = completePlace(place, assistedDiscovery);
  // Expects a whole place, so label, address and point are replaced together, whereas each field
  // below changes just its own value. The count goes from 0 to 1 to 2, so a second tap on the same
  // button is a change for IntoView too.
  const fill = (known: NewPlace) => {
    change(known);
    setFills((now) => now + 1);
  };

  /** Fills in where the agent is, unless they have left for another business while the phone was looking. */
  const locateAgent = () =>
    run('locate', async () => {
      // Taken before the wait, to be compared with the token after it.
      const token = getAuthToken();
      // Clears the message of the last try, so that it doesn't stand there while the phone looks
      // again.
      setLocateProblem(false);
      // A failure becomes undefined, which is no valid point, so it ends in the same message as an
      // unusable position.
      const point = await capturePropertyPosition().catch(() => undefined);
      // Must come before both outcomes: neither the position nor the message may land in the form
      // of another session.
      if (getAuthToken() !== token) return;
      if (validPlacePoint(point)) fill(agentPlace(point));
      else setLocateProblem(true);
    });

  // Takes the trimmed record from completePlace rather than the raw fields. This matters after a
  // lost answer, when the place is looked for in the list by the very texts that were sent.
  const save = (added: NewDeliveryLocation) => {
    // Built from the list as it is before the request, so this line has to stay ahead of `write`.
    // With the ids in it, a place that was there before can be told from the one being added.
    const isAdded = addedSince(query.data?.locations, ({ delivery_location_id }) => delivery_location_id);
    void write({
      name: 'save',
      sends: added,
      form,
      send: () => addDeliveryLocation(added),
      // Compares label and address only, as SHOWN leaves out the point. That is why the ids known
      // before the save count as well: an older place may have the same two texts.
      isDone: ({ locations }) => isAdded(locations, (one) => holds(one, added, SHOWN)),
      isFinal: true,
      onDone: onSaved,
      close,
    });
  };
  const saveProblem = failureOf('save');

  // The save button names a loose mark first and only then a missing value. Its onPress tests the
  // type again, so a press with something missing sends nothing. The hint below the address stays
  // as long as the text begins with AT_AGENT: adding a name and number behind it keeps the hint,
  // while changing the beginning removes it.
  return (
    <Stack>
      {businessPlace && (
        <Stack gap={2}>
          <Button
            variant="secondary"
            block
            icon="store"
            testID="use-business-location"
            disabled={busy}
            onPress={() => fill(registeredPlace(businessPlace))}
          >
            Use my business place
          </Button>
          <ThemedText variant="bodySmall" tone="muted">
            It replaces what you typed below.
          </ThemedText>
        </Stack>
      )}
      {assistedDiscovery && (
        <Stack gap={2}>
          <Button
            variant="secondary"
            block
            icon="location"
            loading={isLocating}
            disabled={busy}
            onPress={() => void locateAgent()}
          >
            Use my current location
          </Button>
          <ThemedText variant="bodySmall" tone="muted">
            Choose this when the customer will collect from you. It replaces what you typed below.
          </ThemedText>
          {locateProblem && <AnswerAlert tone="alert">Could not find your location. Try again.</AnswerAlert>}
        </Stack>
      )}
      <IntoView on={fills}>
        <Stack>
          <TextInput
            label="Name (e.g. Main shop)"
            value={place.label}
            editable={!busy}
            onChangeText={(label) => change({ label })}
          />
          <TextInput
            label="How to find this place"
            helperText={
              place.address.startsWith(AT_AGENT) ? 'Add your name, your number and the way to you.' : undefined
            }
            value={place.address}
            editable={!busy}
            onChangeText={(address) => change({ address })}
          />
          <PlacePicker
            value={validPlacePoint(place.point) ? place.point : undefined}
            onChange={(point) => change({ point })}
            onLooseMark={setIsMarkLoose}
            locate={capturePropertyPosition}
            currentLabel={assistedDiscovery ? AGENT_IS_THERE : undefined}
            selectedLabel={isAtBusiness ? 'Place selected: my business place' : undefined}
            disabled={busy}
            covered={!isInFront}
          />
        </Stack>
      </IntoView>
      {saveProblem && <AnswerAlert tone="alert">{saveProblem}</AnswerAlert>}
      <Button
        block
        testID="add-delivery-location"
        loading={isSaving}
        disabled={disabled || busy}
        waitsFor={isMarkLoose ? MARK_IS_LOOSE : typeof complete === 'string' && complete}
        onPress={() => typeof complete !== 'string' && save(complete)}
      >
        Save place
      </Button>
    </Stack>
  );
}
