import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useFocusEffect } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import type { LatLng } from '../../api/calls/mapping';
import { captureSessionGuard } from '../../api/clientSession';
import { locationProvider } from '../../places/locationProvider';
import { placeBeside } from '../../places/placeBeside';
import { savedLocationsQuery } from '../../places/placeQueries';
import { isLocating, NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';

async function locateAgent(): Promise<LatLng> {
  const { latitude, longitude } = await locationProvider.getClosePosition();
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  if (!isOnEarth) throw new Error('This position does not exist.');
  return { lat: latitude, lng: longitude };
}

/** The customer stands beside the agent and wants the order brought there. */
export function DeliverHere({ checkout: { choices, choose } }: { checkout: Checkout }) {
  const queries = useQueryClient();
  useFocusEffect(useCallback(() => () => choose({ type: 'hereRead' }), [choose]));
  const locate = async () => {
    const isSameSession = captureSessionGuard();
    const search = {};
    choose({ type: 'search', search });
    const point = await locateAgent().catch(() => undefined);
    // The saved places may arrive later than the position.
    const saved = point && (await queries.ensureQueryData(savedLocationsQuery).catch(() => []));
    const found = isSameSession() && point ? { point, savedId: placeBeside(point, saved ?? []) } : {};
    choose({ type: 'here', search, ...found });
  };
  return (
    <Stack gap={2}>
      <Button variant="secondary" icon="location" loading={isLocating(choices)} onPress={() => void locate()}>
        Deliver here
      </Button>
      <ThemedText variant="caption" tone="muted">
        Only if the customer wants to collect from you here.
      </ThemedText>
      {choices.search === 'failed' && (
        <AnswerAlert
          tone="alert"
          // The map belongs to a new place.
          action={
            choices.placeId === NEW_PLACE
              ? undefined
              : { label: 'Add a place', onPress: () => choose({ type: 'place', placeId: NEW_PLACE }) }
          }
        >
          Could not find your location. Choose it on the map.
        </AnswerAlert>
      )}
    </Stack>
  );
}
