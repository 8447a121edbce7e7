/*
 * Offers a button that starts an assistant conversation through the shared chat-starting hook,
 * then opens the result. The hook supplies the busy state, which shows as loading on the button,
 * and the error shown beneath it.
 */
import { Button, InlineAlert, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { startAssistantThread } from '../../api/calls/assistant';
import { useStartChat } from '../../chats/start/useStartChat';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Begins another conversation. The one on screen stays in the list of chats. */
export function NewChat() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { busy, error, startChat } = useStartChat({
    kind: 'AI',
    start: startAssistantThread,
    // Replacing the screen instead of pushing one keeps the back stack from growing, so going back
    // doesn't lead to the conversation just left.
    onStarted: (conversationId) => navigation.replace('Assistant', { conversationId }),
    notStarted: 'Could not start a new chat. Try again when you are online.',
  });
  return (
    <View style={styles.head}>
      <Button size="sm" variant="secondary" icon="plus" loading={busy} onPress={startChat} style={styles.button}>
        New chat
      </Button>
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: TOKENS.space[2], paddingVertical: TOKENS.space[1], paddingHorizontal: TOKENS.space[4] },
  button: { alignSelf: 'flex-end' },
});
