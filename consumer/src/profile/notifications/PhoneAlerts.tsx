import { AnswerAlert, Button, Card, Stack, type StaffPushState, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { isPushSupported, registerForPushNotifications } from './pushRegistration';

const PROBLEMS: Partial<Record<StaffPushState, string>> = {
  'permission-denied': "Notification permission was denied — you can change this in your phone's settings.",
  failed: 'Could not enable notifications. Please try again.',
};

/** Turns alerts on for this phone. */
export function PhoneAlerts() {
  const { busy, run } = useOneAction();
  const [outcome, setOutcome] = useState<StaffPushState>();
  const enable = () =>
    void run('enable', async () => {
      setOutcome(undefined);
      setOutcome(await registerForPushNotifications());
    });
  const problem = outcome && PROBLEMS[outcome];
  if (!isPushSupported()) {
    return (
      <Card>
        <ThemedText>Notifications aren't supported on this phone.</ThemedText>
      </Card>
    );
  }
  return (
    <Card>
      <Stack gap={3}>
        <Button testID="enable-push-button" loading={busy} disabled={busy} onPress={enable}>
          {busy ? 'Enabling…' : 'Enable notifications'}
        </Button>
        {outcome === 'subscribed' && <ThemedText>Notifications enabled.</ThemedText>}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
