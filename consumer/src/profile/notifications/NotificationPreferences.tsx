import { Button, InlineAlert, IntoView, Section, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import {
  NOTIFICATION_KIND_LABELS,
  type NotificationKind,
  type NotificationPreferencesRecord,
  UNSENT_NOTIFICATION_KINDS,
} from '../../records/account/notificationPreferences';
import { useNotificationPreferences } from './useNotificationPreferences';

/** Which kinds of alerts come to the customer's phone. */
export function NotificationPreferences() {
  const { query, running, busy, saveFailed, turn } = useNotificationPreferences();
  const { data: record, isLoading, isError, isFetching, refetch } = query;
  return (
    <Section title="Notifications">
      {isLoading && <ThemedText tone="muted">Loading…</ThemedText>}
      {(isError || saveFailed) && (
        <IntoView key={String(saveFailed)}>
          <InlineAlert
            tone="alert"
            action={isError ? { label: 'Try again', loading: isFetching, onPress: () => void refetch() } : undefined}
          >
            Could not load or save your notification settings.
          </InlineAlert>
        </IntoView>
      )}
      {record && <Kinds record={record} running={running} busy={busy} onTurn={turn} />}
      {record && !(record.ORDER_UPDATES && record.DELIVERY_UPDATES) && (
        <InlineAlert tone="warning">
          We recommend keeping order and delivery alerts on so you never miss a delivery or a question from the
          merchant.
        </InlineAlert>
      )}
      <ThemedText variant="caption" tone="muted" testID="notif-order-chat-note">
        These switches only change phone alerts. Every order update always appears in that order's chat, and your
        delivery PIN is shown only inside the order.
      </ThemedText>
    </Section>
  );
}

interface KindsProps {
  record: NotificationPreferencesRecord;
  running?: string;
  busy: boolean;
  onTurn: (kind: NotificationKind, on: boolean) => void;
}

const KINDS = Object.keys(NOTIFICATION_KIND_LABELS) as NotificationKind[];

const Kinds = ({ record, running, busy, onTurn }: KindsProps) => (
  <Stack gap={2}>
    {KINDS.map((kind) => {
      const label = NOTIFICATION_KIND_LABELS[kind];
      if (UNSENT_NOTIFICATION_KINDS.includes(kind)) {
        return (
          <ThemedText key={kind} variant="bodySmall" tone="muted" testID={`notif-not-sent-${kind}`}>
            {`${label} — Marevo doesn't send these yet`}
          </ThemedText>
        );
      }
      const isOn = record[kind] === true;
      const state = isOn ? 'on' : 'off';
      return (
        <Button
          key={kind}
          block
          variant="secondary"
          style={styles.kind}
          icon={isOn ? 'check-circle' : 'ban'}
          accessibilityLabel={`${label}: ${state}`}
          loading={running === kind}
          disabled={busy}
          onPress={() => onTurn(kind, !isOn)}
        >
          {`${label} (${state})`}
        </Button>
      );
    })}
  </Stack>
);

const styles = StyleSheet.create({ kind: { justifyContent: 'flex-start' } });
