/*
 * Draws one reminder with its text, note and status, and a cancel button while it is ACTIVE. It
 * holds no state: the parent runs the cancelling and says through `isCancelling` and `busy` how it
 * stands.
 */
import { Button, Card, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { useSeenCards } from '../../../product/seenCards';
import type { Reminder } from '../../../records/assistant/reminder';
import { REMINDER_STATUS_COPY } from '../../../texts/assistantTexts';
import { reminderText } from './reminderText';

interface ReminderCardProps {
  reminder: Reminder;
  isCancelling: boolean;
  /** A reminder is being cancelled, maybe another one. */
  busy: boolean;
  onCancel: () => void;
}

export function ReminderCard({ reminder, isCancelling, busy, onCancel }: ReminderCardProps) {
  const { reminder_id, merchant_product_id, note, status } = reminder;
  const seen = useSeenCards();
  // The name comes from product cards seen so far and may be undefined, in which case the text has
  // to do without it. The same text names the cancel button.
  const text = reminderText(reminder, seen.get(merchant_product_id ?? '')?.name);
  return (
    <Card padding="sm" testID={`reminder-${reminder_id}`}>
      <Row gap={3}>
        <Stack gap={1} style={styles.words}>
          <ThemedText variant="subheading">{text}</ThemedText>
          {note && (
            <ThemedText variant="bodySmall" tone="muted">
              {note}
            </ThemedText>
          )}
          <ThemedText variant="bodySmall">{lookUp(REMINDER_STATUS_COPY, status) ?? status}</ThemedText>
        </Stack>
        {status === 'ACTIVE' && (
          <Button size="sm" variant="secondary" about={text} loading={isCancelling} disabled={busy} onPress={onCancel}>
            Cancel
          </Button>
        )}
      </Row>
    </Card>
  );
}

/**
 * The words take the width that the button leaves.
 */
const styles = StyleSheet.create({ words: { flex: 1 } });
