import { Button, InlineAlert } from '@marevo/ui';
import { shortRequestKey, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { startSupportConversation } from '../../api/calls/support';
import { captureSessionGuard } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { refreshChats } from '../chatsQuery';
import { createChatStartAttempt, startRecoverableChat } from '../start/startRecoverableChat';

const NOT_STARTED = 'Could not start the chat. Try again when you are online.';

/** The two ways to begin a conversation. */
export function ChatActions() {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { busy, run } = useOneAction();
  // A retry on this screen names the same request, so the server opens one conversation.
  const [attempt] = useState(() => createChatStartAttempt(() => shortRequestKey()));
  const [error, setError] = useState<string>();

  const startSupport = async () => {
    const freshId = attempt.begin('SUPPORT');
    if (freshId === null) return;
    setError(undefined);
    const isSameSession = captureSessionGuard();
    try {
      const start = { kind: 'SUPPORT', freshId, isSameSession, start: startSupportConversation } as const;
      const { conversation_id: conversationId } = await startRecoverableChat(start);
      attempt.finish('SUPPORT', true);
      if (!isSameSession()) return;
      refreshChats(queries);
      if (isInFront()) navigation.navigate('SupportThread', { conversationId });
    } catch (failure) {
      attempt.finish('SUPPORT', false);
      setError(serverMessage(failure, NOT_STARTED));
    }
  };

  return (
    <View style={styles.actions}>
      <View style={styles.row}>
        <Button
          variant="secondary"
          icon="support"
          loading={busy}
          onPress={() => void run('support', startSupport)}
          style={styles.button}
        >
          Marevo Support
        </Button>
        <Button
          variant="secondary"
          icon="store"
          disabled={busy}
          onPress={() => navigation.navigate('MerchantSearch')}
          style={styles.button}
        >
          Chat with a merchant
        </Button>
      </View>
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
