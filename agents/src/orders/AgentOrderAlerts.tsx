import {
  Button,
  enableStaffPush,
  IntoView,
  SessionChangedError,
  Stack,
  type StaffPushState,
  subscribeStaffNotificationTaps,
  ThemedText,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { bearerToken } from '../session/bearerToken';
import { request } from '../session/request';
import { orderUpdatesQuery } from './orderUpdate';

const OUTCOMES: Partial<Record<StaffPushState, string>> = {
  subscribed: 'Order alerts are on.',
  'permission-denied': 'Allow notifications in your phone settings.',
};

/**
 * Lets the phone tell of changes in the customers' orders. If the agent has allowed that before, the alerts turn on by
 * themselves.
 */
export function AgentOrderAlerts() {
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [register] = useState(alertRegistration);
  const [outcome, setOutcome] = useState<string>();

  useEffect(() => {
    enableStaffPush(register, { prompt: false }).catch(() => undefined);
    return subscribeStaffNotificationTaps(
      () => void queries.invalidateQueries({ queryKey: orderUpdatesQuery.queryKey }),
      true,
    );
  }, [register, queries]);

  const turnOn = () =>
    run('turn on', async () => {
      setOutcome(
        await enableStaffPush(register, { prompt: true }).then(
          (state) => OUTCOMES[state] ?? 'Alerts could not be enabled. Order updates are still shown here.',
          () => 'Could not turn on alerts. Try again.',
        ),
      );
    });
  return (
    <Stack gap={2}>
      <Button variant="secondary" block icon="bell" loading={busy} onPress={() => void turnOn()}>
        Turn on order alerts
      </Button>
      {outcome && (
        <IntoView>
          <ThemedText accessibilityLiveRegion="polite">{outcome}</ThemedText>
        </IntoView>
      )}
    </Stack>
  );
}

/** Sends this phone's push token for the agent who is signed in now, and for nobody who signs in later. */
function alertRegistration() {
  const held = bearerToken();
  return async (token: string): Promise<void> => {
    if (bearerToken() !== held) throw new SessionChangedError('Account changed.');
    await request('/agents/order-alert-device', { method: 'POST', body: { token } });
  };
}
