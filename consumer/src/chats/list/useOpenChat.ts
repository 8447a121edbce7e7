/*
 * Gives the list a stable callback that opens an entry on the screen chosen by `chatScreenOf`.
 * Assistant threads are also marked as read on the way.
 */
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { markAssistantThreadRead } from '../../api/calls/assistant';
import type { ConsumerChatEntry } from '../../api/calls/chats';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import { refreshChats } from '../chatsQuery';
import { chatScreenOf } from './chatEntry';

/** Opens a conversation of the list in the screen of its kind. */
export function useOpenChat(): (entry: ConsumerChatEntry) => void {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  return useCallback(
    (entry) => {
      if (entry.kind === 'AI') {
        // Not awaited, so navigation never waits for the network. The chats are refreshed only
        // after success; a failure is swallowed and the unread count stays as it was.
        markAssistantThreadRead(entry.id).then(
          () => refreshChats(queries),
          () => undefined,
        );
      }
      openScreen(navigation, chatScreenOf(entry));
    },
    [navigation, queries],
  );
}
