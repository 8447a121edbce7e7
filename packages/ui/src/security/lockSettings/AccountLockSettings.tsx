import { type ReactNode, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import type { AlertTone } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { LoadError } from '../../states/LoadError';
import { arrivedAnyway } from '../../writes/answers/arrivedAnyway';
import { useOneAction } from '../../writes/useOneAction';
import { appLockStatus, setAppLockEnabled, unlockWithDevice } from '../appLock/appLock';
import { isSecretMethod, type LockMethod, rememberLockMethod, type SecretMethod } from '../stepUp/lockMethod';
import type { SecurityApi } from '../stepUp/securityApi';
import { PatternForm } from './PatternForm';
import { PinForm } from './PinForm';
import { useAccountLock } from './useAccountLock';

const LABELS: Record<LockMethod, string> = {
  NONE: 'No lock',
  APP_PIN: 'App PIN',
  APP_PATTERN: 'Pattern',
  DEVICE_FINGERPRINT: 'Fingerprint',
  DEVICE_FACE: 'Face',
  DEVICE_UNLOCK: "Phone's screen lock",
};
const METHODS = Object.keys(LABELS) as LockMethod[];

/** Chooses how the account locks its apps. */
export function AccountLockSettings({ api }: { api: SecurityApi }) {
  const { lock, read, setMethod } = useAccountLock(api);
  const [form, setForm] = useState<SecretMethod>();
  const [notice, setNotice] = useState<{ tone: AlertTone; text: string }>();
  const { running, busy, run } = useOneAction();

  const alert = (text: string) => setNotice({ tone: 'alert', text });

  /** Stores the method, and switches the phone's own lock on only for the methods that the phone checks. */
  const save = async (method: LockMethod, store: () => Promise<unknown>) => {
    setNotice(undefined);
    // After a lost answer, the server can tell whether the method is a new one, but not whether a PIN was changed.
    const isNew = async () => lock.state === 'known' && lock.method !== method && (await api.get()).method === method;
    try {
      await store().catch((error) => arrivedAnyway(error, isNew));
      await setAppLockEnabled(method.startsWith('DEVICE_'));
    } catch (error) {
      alert(errorMessage(error, 'Could not save.'));
      return;
    }
    setMethod(method);
    setForm(undefined);
    setNotice({ tone: 'success', text: method === 'NONE' ? 'App lock removed.' : 'Saved. Your lock is on.' });
    await rememberLockMethod(method);
  };

  const choose = async (method: LockMethod) => {
    setNotice(undefined);
    if (isSecretMethod(method)) return setForm(method);
    if (method !== 'NONE') {
      const { supported, enrolled } = await appLockStatus();
      if (!supported || !enrolled) {
        return alert('Set up a screen lock or fingerprint/face on this phone first (in the phone settings).');
      }
      if (!(await unlockWithDevice('Confirm it is you'))) return alert('Not changed.');
    }
    await save(method, () => api.setMethod(method));
  };

  const saveSecret = (method: SecretMethod) => (secret: string) =>
    void run(method, () => save(method, () => api.setSecret(method === 'APP_PIN' ? 'PIN' : 'PATTERN', secret)));

  if (lock.state === 'reading') return null;
  if (lock.state === 'failed') {
    return (
      <Frame>
        <LoadError
          compact
          error={lock.error}
          retrying={busy}
          onRetry={() => run('read', read)}
          testID="security-load-error"
        />
      </Frame>
    );
  }
  const { method: current } = lock;
  return (
    <Frame>
      <ThemedText tone="muted">
        Now: {LABELS[current]}. Your PIN or pattern is typed only here and is never part of a chat. Fingerprint and face
        are checked by your phone.
      </ThemedText>
      {notice && <AnswerAlert tone={notice.tone}>{notice.text}</AnswerAlert>}
      {form === 'APP_PIN' && <PinForm busy={busy} onSave={saveSecret(form)} />}
      {form === 'APP_PATTERN' && <PatternForm busy={busy} onSave={saveSecret(form)} />}
      {!form &&
        METHODS.map((method) => (
          <Button
            key={method}
            variant={method === current ? 'primary' : 'secondary'}
            block
            disabled={busy}
            loading={running === method}
            // An error of the phone's own check changes nothing, and its prompt has told the user.
            onPress={() => void run(method, () => choose(method)).catch(() => undefined)}
            testID={`security-choose-${method}`}
          >
            {method === 'APP_PIN' && current === method ? 'Change my PIN' : LABELS[method]}
          </Button>
        ))}
    </Frame>
  );
}

const Frame = ({ children }: { children: ReactNode }) => (
  <Card testID="security-settings">
    <Stack gap={3}>
      <ThemedText variant="heading">App lock</ThemedText>
      {children}
    </Stack>
  </Card>
);
