/*
 * Reads the places and the current delivery place with two separate queries and draws a card for
 * each place. If the delivery place can't be read, an error stands above the list, and the places
 * still show. Taps go on to the shared actions or to onChange; the only state kept here is which
 * card is open.
 */
import { failureOf, IntoView, LoadError, QueryState, Section, Stack, TapShield, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import type { SavedLocation } from '../api/calls/savedLocations';
import { deliveryLocationQuery, savedLocationsQuery } from './placeQueries';
import { type CardPart, SavedPlaceCard } from './SavedPlaceCard';
import type { SavedPlaces } from './useSavedPlaces';

interface SavedPlaceListProps {
  actions: SavedPlaces;
  onChange: (place: SavedLocation) => void;
}

/** The customer's places, and which of them gets the orders. */
export function SavedPlaceList({ actions, onChange }: SavedPlaceListProps) {
  const { running, busy, savedId, deliverTo, remove } = actions;
  const places = useQuery(savedLocationsQuery);
  const delivery = useQuery(deliveryLocationQuery);
  // One value for the whole list, so opening a card closes the one before.
  const [open, setOpen] = useState<{ id: string; part: CardPart }>();
  return (
    <Section title="Deliver to">
      {delivery.isError && <LoadError compact {...failureOf(delivery)} title="Could not load your place" />}
      <ThemedText tone="muted">Choose where you want your order.</ThemedText>
      <QueryState
        compact
        query={places}
        skeleton="cards"
        skeletonRows={2}
        empty={{ icon: 'location', title: 'Add your first place.' }}
      >
        {(list) => (
          <Stack gap={3}>
            {list.map((place) => {
              const id = place.saved_location_id;
              // Brings the saved place into view: otherwise the "Deliver here" in sight belongs to another one.
              const Place = id === savedId ? IntoView : Fragment;
              // A running action ends in a space and the id: with "deliver 42", the card 42 gets
              // "deliver", and card 2 gets nothing, since the space has to match, too. A plain
              // "save" matches no card. Once the delivery data is there but names no active place,
              // isSelected is false for each card, so each can be chosen.
              return (
                <Place key={id}>
                  <SavedPlaceCard
                    place={place}
                    isSelected={delivery.data && delivery.data.active?.saved_location_id === id}
                    open={open?.id === id ? open.part : undefined}
                    onOpen={(part) => setOpen(part && { id, part })}
                    onDeliver={() => deliverTo(id)}
                    onChange={() => onChange(place)}
                    onRemove={() => remove(id, () => setOpen(undefined))}
                    running={running?.endsWith(` ${id}`) ? running.split(' ')[0] : undefined}
                    busy={busy}
                  />
                </Place>
              );
            })}
          </Stack>
        )}
      </QueryState>
      <TapShield key={`${places.data?.length} ${delivery.status}`} />
    </Section>
  );
}
