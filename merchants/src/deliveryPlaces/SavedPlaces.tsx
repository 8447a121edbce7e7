/*
 * Lists the saved places and removes one at a time. A removal goes through `run` under the id of
 * its place, which decides which button shows progress while all of them are disabled. When the
 * request fails, isGone asks the server whether the place has left the list after all, and at the
 * end the cached lists are read again.
 */
import { AnswerAlert, Button, errorMessage, Row, Stack, ThemedText, type useNewRows } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { archiveDeliveryLocation, listDeliveryLocations } from '../api/calls/deliveryPlaces';
import { placeAddress, type WholesaleDeliveryLocation } from '../records/DeliveryPlace';

interface SavedPlacesProps {
  places: WholesaleDeliveryLocation[];
  placeOf: ReturnType<typeof useNewRows>['placeOf'];
  disabled: boolean;
}

/** The places that the business added, each with its removal. */
export function SavedPlaces({ places, placeOf, disabled }: SavedPlacesProps) {
  const queries = useQueryClient();
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  // Both kinds of failure are caught inside, so the list is refreshed after a failed removal as
  // well. An error doesn't prove that the place is still there, because the answer can get lost
  // after the server has done its work. So the first catch looks for the place, and the second
  // shows what still fails.
  const remove = (id: string) =>
    run(id, async () => {
      setProblem(undefined);
      await archiveDeliveryLocation(id)
        .catch((error) => arrivedAnyway(error, () => isGone(id)))
        .catch((error) => setProblem(errorMessage(error)));
      // Matches every query whose key begins with this word. Waiting for it keeps the button busy
      // until the refetch has ended.
      await queries.invalidateQueries({ queryKey: ['delivery-locations'] });
    });

  return (
    <Stack gap={3}>
      {places.map(({ delivery_location_id: id, label, address, ward }) => {
        // The capital letter is needed: JSX would take a lowercase name for a built-in element.
        const Place = placeOf(id);
        return (
          <Place key={id}>
            <Row>
              <ThemedText style={styles.place}>{`${label} · ${placeAddress({ address, ward })}`}</ThemedText>
              <Button
                variant="secondary"
                size="sm"
                accessibilityLabel={`Remove ${label}`}
                loading={running === id}
                disabled={disabled || busy}
                onPress={() => void remove(id)}
              >
                Remove
              </Button>
            </Row>
          </Place>
        );
      })}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

/**
 * Asks the server and not the cache, which may still hold the removed place. An empty list counts
 * as gone.
 */
async function isGone(id: string): Promise<boolean> {
  const { locations } = await listDeliveryLocations();
  return locations.every(({ delivery_location_id }) => delivery_location_id !== id);
}

const styles = StyleSheet.create({ place: { flex: 1 } });
