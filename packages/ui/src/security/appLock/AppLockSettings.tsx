import { useCallback, useEffect, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { useKeyboardShown } from '../../surroundings/useKeyboardShown';
import { useOneAction } from '../../writes/useOneAction';
import { type AppLockStatus, appLockStatus, isAppLockEnabled, setAppLockEnabled, unlockWithDevice } from './appLock';
import { EnrollButton } from './EnrollButton';

/** Switches the lock of `AppLockGate` on and off. */
export function AppLockSettings() {
  const [lock, setLock] = useState<AppLockStatus & { enabled: boolean }>();
  const [error, setError] = useState('');
  const { busy, run } = useOneAction();
  const isKeyboardUp = useKeyboardShown();

  const refresh = useCallback(async () => {
    const status = await appLockStatus();
    setLock({ ...status, enabled: await isAppLockEnabled() });
  }, []);

  useEffect(() => {
    refresh().catch(() => undefined);
  }, [refresh]);

  // Hidden while the user types: below a chat, it would cover the message box.
  if (!lock || isKeyboardUp) return null;
  const { supported, enrolled, enabled } = lock;
  if (!supported) {
    return (
      <ThemedText tone="muted" testID="app-lock-unsupported">
        App lock is available in the phone app, not in a browser.
      </ThemedText>
    );
  }

  const toggle = async () => {
    setError('');
    if (!enabled && !(await unlockWithDevice('Confirm it is you to turn on app lock'))) {
      setError('App lock was not turned on.');
      return;
    }
    await setAppLockEnabled(!enabled);
    await refresh();
  };

  return (
    <Card testID="app-lock-settings">
      <Stack gap={3}>
        <ThemedText variant="heading">App lock (this device)</ThemedText>
        <ThemedText tone="muted">
          Uses your phone's own screen lock — PIN, pattern, passcode, fingerprint or face. Marevo never sees it. This is
          separate from your Marevo sign-in.
        </ThemedText>
        {error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null}
        {enrolled ? (
          <Button
            variant={enabled ? 'secondary' : 'primary'}
            loading={busy}
            onPress={() => void run('toggle', toggle).catch(() => undefined)}
            testID="app-lock-toggle"
          >
            {enabled ? 'Turn off app lock' : 'Turn on app lock'}
          </Button>
        ) : (
          <EnrollButton onReturn={() => void refresh().catch(() => undefined)} />
        )}
      </Stack>
    </Card>
  );
}
