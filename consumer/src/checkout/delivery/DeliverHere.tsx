import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { type Dispatch, useState } from 'react';
import type { LatLng } from '../../api/calls/mapping';
import { captureSessionGuard } from '../../api/clientSession';
import { locationProvider } from '../../places/locationProvider';
import type { CheckoutAction } from '../model/checkoutChoices';

async function locateAgent(): Promise<LatLng> {
  const { latitude, longitude } = await locationProvider.getCurrentPosition();
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  if (!isOnEarth) throw new Error('This position does not exist.');
  return { lat: latitude, lng: longitude };
}

/** The customer stands beside the agent and wants the order brought there. */
export function DeliverHere({ choose }: { choose: Dispatch<CheckoutAction> }) {
  const { busy, run } = useOneAction();
  const [isLost, setLost] = useState(false);
  const locate = () =>
    run('locate', async () => {
      setLost(false);
      const isSameSession = captureSessionGuard();
      try {
        const point = await locateAgent();
        if (isSameSession()) choose({ type: 'here', point });
      } catch {
        if (isSameSession()) setLost(true);
      }
    });
  return (
    <Stack gap={2}>
      <Button variant="secondary" icon="location" loading={busy} onPress={() => void locate()}>
        Deliver here
      </Button>
      <ThemedText variant="caption" tone="muted">
        Only if the customer wants to collect from you here.
      </ThemedText>
      {isLost && <AnswerAlert tone="alert">Could not find your location. Choose it on the map.</AnswerAlert>}
    </Stack>
  );
}
