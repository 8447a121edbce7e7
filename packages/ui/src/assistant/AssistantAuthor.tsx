import { StyleSheet } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { ASSISTANT_NAME } from './assistantName';

/** Names the assistant above its message. */
export function AssistantAuthor({ testID = 'assistant-author' }: { testID?: string }) {
  return (
    <ThemedText variant="caption" tone="muted" testID={testID} style={styles.author}>
      {ASSISTANT_NAME}
    </ThemedText>
  );
}

const styles = StyleSheet.create({ author: { fontWeight: '600', marginBottom: 2 } });
