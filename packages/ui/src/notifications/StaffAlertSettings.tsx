import { useEffect, useState } from 'react';
import { Button } from '../controls/buttons/Button';
import { Card } from '../controls/cards/Card';
import { ThemedText } from '../controls/text/ThemedText';
import { AnswerAlert } from '../layout/AnswerAlert';
import { Stack } from '../layout/Stack';
import { errorMessage } from '../network/errorMessage';
import { useOneAction } from '../writes/useOneAction';
import { enableStaffPush, type PushTokenAction, type StaffPushState } from './staffPush';

export interface AlertCategory {
  category: string;
  label: string;
  enabled: boolean;
  /** Needed for the work: cannot be switched off. */
  essential: boolean;
}

interface StaffAlertSettingsProps {
  /** Pass the same function each time: a new one loads the list again. */
  load: () => Promise<AlertCategory[]>;
  /** Takes the category with its new state, and returns the new list. */
  save: (change: Record<string, boolean>) => Promise<AlertCategory[]>;
  register: PushTokenAction;
}

/** Turns work alerts on for this phone, and each kind of alert on or off. */
export function StaffAlertSettings({ load, save, register }: StaffAlertSettingsProps) {
  const [categories, setCategories] = useState<AlertCategory[]>([]);
  const [pushState, setPushState] = useState<StaffPushState>();
  const [error, setError] = useState('');
  const { running, busy, run } = useOneAction();

  useEffect(() => {
    let open = true;
    load().then(
      (list) => open && setCategories(list),
      () => open && setError('Could not load your alert settings.'),
    );
    return () => {
      open = false;
    };
  }, [load]);

  const turnOn = () =>
    void run('phone', async () => {
      setPushState(await enableStaffPush(register, { prompt: true }).catch(() => 'failed' as const));
    });

  const toggle = ({ category, enabled }: AlertCategory) =>
    void run(category, async () => {
      try {
        setCategories(await save({ [category]: !enabled }));
        setError('');
      } catch (failure) {
        setError(errorMessage(failure, 'Could not save.'));
      }
    });

  const outcome = pushState && OUTCOMES[pushState];
  return (
    <Card testID="staff-alert-settings">
      <Stack gap={3}>
        <ThemedText variant="heading">Work alerts</ThemedText>
        <ThemedText tone="muted">
          Alerts open the exact order or task. The app itself always shows the current state, even if an alert is late
          or missed.
        </ThemedText>
        <Button
          variant="secondary"
          onPress={turnOn}
          loading={running === 'phone'}
          disabled={busy}
          testID="staff-alerts-enable"
        >
          Turn on alerts on this device
        </Button>
        {outcome && <AnswerAlert tone={outcome.tone}>{outcome.text}</AnswerAlert>}
        {error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null}
        {categories.map((item) =>
          item.essential ? (
            <ThemedText key={item.category} tone="muted" testID={`staff-alert-essential-${item.category}`}>
              ✓ {item.label} — always on (needed for your work)
            </ThemedText>
          ) : (
            <Button
              key={item.category}
              variant="secondary"
              onPress={() => toggle(item)}
              loading={running === item.category}
              disabled={busy}
              testID={`staff-alert-toggle-${item.category}`}
            >
              {item.enabled ? '✓' : '✕'} {item.label}
            </Button>
          ),
        )}
      </Stack>
    </Card>
  );
}

const OUTCOMES: Partial<Record<StaffPushState, { tone: 'success' | 'alert'; text: string }>> = {
  subscribed: { tone: 'success', text: 'Alerts are on for this device.' },
  unsupported: {
    tone: 'alert',
    text: 'This device or browser cannot receive push alerts. Your alerts still appear in the app.',
  },
  'permission-denied': {
    tone: 'alert',
    text: 'Notifications are blocked for this app. Allow them in your phone settings to get alerts.',
  },
  failed: { tone: 'alert', text: 'Could not turn alerts on. Check your connection and try again.' },
};
