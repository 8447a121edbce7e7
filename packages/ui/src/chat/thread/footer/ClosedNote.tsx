import { ScrollView, StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { TOKENS } from '../../../theme/tokens';
import type { UnsentChat } from '../unsent/UnsentChat';
import { useUnsent } from '../unsent/useUnsentChat';

interface ClosedNoteProps {
  chat: UnsentChat;
  note?: string;
}

/** Stands in place of the composer. What was being written can still be read and copied. */
export function ClosedNote({ chat, note }: ClosedNoteProps) {
  const text = useUnsent(chat, (view) => view.text.trim());
  return (
    <>
      {text !== '' && (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.unsent} contentContainerStyle={styles.content}>
          <ThemedText variant="caption" tone="muted">
            Not sent
          </ThemedText>
          <ThemedText selectable>{text}</ThemedText>
        </ScrollView>
      )}
      {note && (
        <ThemedText tone="muted" style={styles.note}>
          {note}
        </ThemedText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unsent: { flexGrow: 0, flexShrink: 1 },
  content: { gap: TOKENS.space[1], paddingHorizontal: TOKENS.space[2] },
  note: { padding: TOKENS.space[2], textAlign: 'center' },
});
