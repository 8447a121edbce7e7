import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { LatLng } from '../../api/calls/mapping';
import { captureSessionGuard } from '../../api/clientSession';
import { locationProvider } from '../../places/locationProvider';
import { isLocating } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';

async function locateAgent(): Promise<LatLng> {
  const { latitude, longitude } = await locationProvider.getCurrentPosition();
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  if (!isOnEarth) throw new Error('This position does not exist.');
  return { lat: latitude, lng: longitude };
}

/** The customer stands beside the agent and wants the order brought there. */
export function DeliverHere({ checkout: { choices, choose } }: { checkout: Checkout }) {
  useFocusEffect(useCallback(() => () => choose({ type: 'hereRead' }), [choose]));
  const locate = async () => {
    const isSameSession = captureSessionGuard();
    const search = {};
    choose({ type: 'search', search });
    const point = await locateAgent().catch(() => undefined);
    choose({ type: 'here', search, point: isSameSession() ? point : undefined });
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
        <AnswerAlert tone="alert">Could not find your location. Choose it on the map.</AnswerAlert>
      )}
    </Stack>
  );
}
