/*
 * Offers the business address, the saved places and, on request, the pickup points as targets for
 * the goods. Each is a DraftChoice that carries its own change, so this code sends nothing itself.
 * A newly added place is reported to useNewRows, which also supplies the wrapper for each saved
 * row.
 */
import { Button, Stack, useNewRows } from '@marevo/ui';
import { useState } from 'react';
import { AddPlace } from '../../deliveryPlaces/AddPlace';
import { isRegisteredPlace, placeAddress } from '../../records/DeliveryPlace';
import { DraftChoice } from './DraftChoice';
import { PickupPoints } from './PickupPoints';
import { toBusiness } from './placeOfDraft';
import type { Draft } from './useDraft';

interface PlaceChoiceProps {
  draft: Draft;
  /** The order has a place already, which may stay. */
  hasPlace: boolean;
}

/** The places of the business and the pickup points. A tap sends the goods there. */
export function PlaceChoice({ draft, hasPlace }: PlaceChoiceProps) {
  const { locations, busy, choosePlace } = draft;
  // Closing the pickup points unmounts them, so their search text and row count start anew when
  // they open again.
  const [showsPickupPoints, showPickupPoints] = useState(false);
  const business = locations.data?.business_location;
  // The business has its own row above, so its registered place is left out here. Before the
  // places load, the list is empty.
  const saved = (locations.data?.locations ?? []).filter((place) => !isRegisteredPlace(place));
  const { noteAdded, placeOf } = useNewRows(saved.map((place) => place.delivery_location_id));
  // Places cannot be picked while their list is being read again or after that failed, as it may
  // be out of date. Adding a place and opening the pickup points depend on busy alone.
  const isClosed = busy || locations.isFetching || locations.isError;
  return (
    <Stack gap={2}>
      {business && (
        <DraftChoice
          draft={draft}
          name="business"
          label="My business"
          hint={business.address || 'Registered business address'}
          icon="store"
          disabled={isClosed}
          change={toBusiness(null)}
        />
      )}
      {saved.map(({ delivery_location_id: id, label, address, ward }) => {
        const Place = placeOf(id);
        return (
          <Place key={id}>
            <DraftChoice
              draft={draft}
              name={id}
              label={label}
              hint={placeAddress({ address, ward })}
              icon="location"
              disabled={isClosed}
              change={toBusiness(id)}
            />
          </Place>
        );
      })}
      <AddPlace disabled={busy} onSaved={noteAdded} />
      <Button
        block
        variant="secondary"
        icon="package"
        expanded={showsPickupPoints}
        disabled={busy}
        onPress={() => showPickupPoints(!showsPickupPoints)}
      >
        {showsPickupPoints ? 'Hide pickup points' : 'Collect at a pickup point'}
      </Button>
      {showsPickupPoints && <PickupPoints draft={draft} />}
      {hasPlace && (
        <Button block variant="secondary" onPress={() => choosePlace(false)}>
          Keep this place
        </Button>
      )}
    </Stack>
  );
}
