import { TOKENS, useTheme } from '@marevo/ui';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface ConversationFooterProps {
  /** What the user should know or do before the message goes out. */
  children?: ReactNode;
  composer: ReactNode;
}

/** Stands below the messages of a conversation. */
export function ConversationFooter({ children, composer }: ConversationFooterProps) {
  const { surface, border } = useTheme();
  return (
    <View style={[styles.footer, { backgroundColor: surface, borderTopColor: border }]}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.notes} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {composer}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexShrink: 1, maxHeight: '70%', gap: TOKENS.space[2], padding: TOKENS.space[2], borderTopWidth: 1 },
  // On a low window these scroll, so that the message box stays in sight.
  notes: { flexGrow: 0, flexShrink: 1 },
  content: { gap: TOKENS.space[2] },
});
