/*
 * Lets a buyer add a delivery place by typing it, or by filling it in from the registered business
 * place or, with assistedDiscovery, from the phone's position. The parent holds the place, and
 * every edit goes up through onChange as a whole new value. Locating and saving share one
 * useOneAction, whose busy state disables the fields and buttons. Only what completePlace returns
 * is sent, so a place without a name, directions or a valid point can't be saved.
 */
import {
  AnswerAlert,
  Button,
  capturePropertyPosition,
  errorMessage,
  IntoView,
  PlacePicker,
  Stack,
  TextInput,
  ThemedText,
  validPlacePoint,
} from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { addDeliveryLocation, listDeliveryLocations } from '../../../api/calls/deliveryPlaces';
import { getAuthToken } from '../../../api/clientSession';
import type {
  NewDeliveryLocation,
  WholesaleDeliveryLocation,
  WholesaleDeliveryLocationList,
} from '../../../records/DeliveryPlace';
import { useAuth } from '../../../session/MerchantAuthContext';
import { agentPlace, completePlace, type NewPlace, NO_PLACE, registeredPlace } from './newPlace';

interface NewPlaceFormProps {
  place: NewPlace;
  onChange: (place: NewPlace) => void;
  /** Where the business is registered. */
  businessPlace: WholesaleDeliveryLocationList['business_location'];
  /**
   * The places known before saving; isListed needs them to tell a new place from an old one.
   */
  saved: WholesaleDeliveryLocation[];
  disabled: boolean;
}

/** Adds a place by its name, the way there and a point on the map. */
export function NewPlaceForm({ place, onChange, businessPlace, saved, disabled }: NewPlaceFormProps) {
  const { assistedDiscovery } = useAuth();
  const queries = useQueryClient();
  const { running, busy, run } = useOneAction();
  const [locateProblem, setLocateProblem] = useState(false);
  const [saveProblem, setSaveProblem] = useState<string>();
  /** How often the fields were filled in by a button. */
  const [fills, setFills] = useState(0);
  // Null while something is missing, which keeps the save button disabled.
  const complete = completePlace(place);
  // The count rises even if the same place is filled in twice, so IntoView gets a new value at
  // each fill.
  const fill = (known: NewPlace) => {
    onChange(known);
    setFills((now) => now + 1);
  };

  /** The agent may have left for another business while the phone was looking. */
  const locateAgent = () =>
    run('locate', async () => {
      // Kept from before the wait, to be compared once the position is there.
      const token = getAuthToken();
      setLocateProblem(false);
      // A failed capture becomes undefined, which ends in the same message as an invalid point.
      const point = await capturePropertyPosition().catch(() => undefined);
      // After a change of session, neither the place nor a problem is shown, as the form may now
      // serve another business.
      if (getAuthToken() !== token) return;
      if (validPlacePoint(point)) fill(agentPlace(point));
      else setLocateProblem(true);
    });

  const save = (added: NewDeliveryLocation) =>
    run('save', async () => {
      setSaveProblem(undefined);
      try {
        // An error may come although the place was stored, so the list is asked before the save
        // counts as failed.
        await addDeliveryLocation(added).catch((error) => arrivedAnyway(error, () => isListed(added, saved)));
      } catch (error) {
        // Returns before the form is emptied, so the buyer can try again without typing anew.
        setSaveProblem(errorMessage(error, 'Something went wrong'));
        return;
      }
      onChange(NO_PLACE);
      // Awaited, so the action ends only after the shown list of places has been read again.
      await queries.invalidateQueries({ queryKey: ['delivery-locations'] });
    });

  return (
    <Stack>
      {businessPlace && (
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
      )}
      {assistedDiscovery && (
        <Stack gap={2}>
          <Button
            variant="secondary"
            block
            icon="location"
            loading={running === 'locate'}
            disabled={busy}
            onPress={() => void locateAgent()}
          >
            Use my current location
          </Button>
          <ThemedText variant="bodySmall" tone="muted">
            Choose this when the customer will collect from you.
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
            onChangeText={(label) => onChange({ ...place, label })}
          />
          <TextInput
            label="How to find this place"
            value={place.address}
            editable={!busy}
            onChangeText={(address) => onChange({ ...place, address })}
          />
        </Stack>
      </IntoView>
      <PlacePicker
        value={validPlacePoint(place.point) ? place.point : undefined}
        onChange={(point) => onChange({ ...place, point })}
        locate={capturePropertyPosition}
        disabled={busy}
      />
      {saveProblem && <AnswerAlert tone="alert">{saveProblem}</AnswerAlert>}
      <Button
        block
        testID="add-delivery-location"
        loading={running === 'save'}
        disabled={disabled || busy || !complete}
        onPress={() => complete && void save(complete)}
      >
        Save place
      </Button>
    </Stack>
  );
}

/** Whether the place stands in the list now and did not before. */
async function isListed({ label, address }: NewDeliveryLocation, before: WholesaleDeliveryLocation[]) {
  // Ids decide what is new: an older place with the same name and address doesn't count as this
  // one.
  const known = before.map(({ delivery_location_id }) => delivery_location_id);
  // Reads from the server directly, not from the query cache, which may still hold the old list.
  const { locations } = await listDeliveryLocations();
  return locations.some(
    (one) => !known.includes(one.delivery_location_id) && one.label === label && one.address === address,
  );
}
