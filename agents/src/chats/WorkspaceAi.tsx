/*
 * Shows either a conversation with the assistant or the list of past ones, and the header button
 * switches between them. Choosing a past conversation stores its id and goes back to the thread
 * view. Both views work through the same `api`.
 */
import { Button, ScreenContainer, StaffAssistantThread, StaffChatHistory, TOKENS, usePhoneBack } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { workspaceAssistant } from './workspaceAssistant';

/** The assistant of the workspace whose paths begin with `base`, and past conversations with it. */
export function WorkspaceAi({ base }: { base: string }) {
  const api = workspaceAssistant(base);
  const [conversationId, setConversationId] = useState<string>();
  const [history, setHistory] = useState(false);
  // Returns whether the history was open in this render, so going back closes an open history and
  // otherwise reports that there was nothing to close.
  usePhoneBack(() => {
    setHistory(false);
    return history;
  });
  return (
    <ScreenContainer
      mode={history ? 'scroll' : 'fixed'}
      header={
        <View style={[styles.column, styles.head]}>
          <Button size="sm" variant="secondary" onPress={() => setHistory(!history)}>
            {history ? 'Back to Marevo AI' : 'Conversation history'}
          </Button>
        </View>
      }
    >
      {history ? (
        <StaffChatHistory
          api={api}
          onOpen={({ conversation_id }) => {
            // The id is also the `key` of the thread, so another conversation mounts a fresh
            // thread and takes over no state from the last one.
            setConversationId(conversation_id);
            setHistory(false);
          }}
        />
      ) : (
        <View style={[styles.column, styles.fill]}>
          <StaffAssistantThread
            key={conversationId ?? ''}
            api={api}
            conversationId={conversationId}
            allowImage={false}
          />
        </View>
      )}
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: TOKENS.width.reading, alignSelf: 'center' },
  head: { paddingBottom: TOKENS.space[3] },
  fill: { flex: 1, minHeight: 0 },
});
