import { Button, Card, IntoView, Stack, TapShield, ThemedText, useNewRows } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import { isRegisteredPlace } from '../records/DeliveryPlace';
import { useBuyer } from '../session/useBuyer';
import { deliveryLocationsQuery } from '../shared/deliveryLocationsQuery';
import { NewPlaceForm } from './NewPlaceForm';
import { SavedPlaces } from './SavedPlaces';
import { useNewPlace } from './useNewPlace';

export interface DeliveryLocationsProps {
  /** Set while offline: the form stays on the page, so that a typed place isn't lost. */
  disabled?: boolean;
}

/** The other places of the business where goods can go. */
export function DeliveryLocations({ disabled = false }: DeliveryLocationsProps) {
  const { key } = useBuyer();
  const form = useNewPlace();
  // Open from the start if there is an unsaved place, so that the user sees it, and what became of it.
  const [isOpen, setIsOpen] = useState(form.isOpen);
  const [openings, countOpening] = useReducer((count: number) => count + 1, 0);
  const { data } = useQuery({ ...deliveryLocationsQuery(key), enabled: !disabled });

  const open = () => {
    setIsOpen(true);
    countOpening();
  };
  const places = (data?.locations ?? []).filter((one) => !isRegisteredPlace(one));
  const rows = useNewRows(places.map((place) => place.delivery_location_id));
  return (
    <IntoView on={openings}>
      {isOpen ? (
        <Card testID="delivery-locations">
          <Stack>
            <Button variant="secondary" size="sm" icon="chevron-up" onPress={() => setIsOpen(false)}>
              Close delivery settings
            </Button>
            <Stack gap={1}>
              <ThemedText variant="heading">Other places to deliver</ThemedText>
              <ThemedText tone="muted">Add another place only if you need it.</ThemedText>
            </Stack>
            {places.length > 0 && <SavedPlaces places={places} placeOf={rows.placeOf} disabled={disabled} />}
            <NewPlaceForm form={form} disabled={disabled} onSaved={rows.noteAdded} />
            <TapShield key={places.length} />
          </Stack>
        </Card>
      ) : (
        <Button variant="secondary" size="sm" icon="location" onPress={open}>
          Delivery settings
        </Button>
      )}
    </IntoView>
  );
}
