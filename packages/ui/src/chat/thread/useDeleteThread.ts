import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { useIsMounted } from '../../writes/useIsMounted';
import { useOneAction } from '../../writes/useOneAction';
import type { HumanChatApi } from '../humanChatApi';
import { refreshInboxes } from './history/threadCache';
import type { UnsentChat } from './unsent/UnsentChat';
import { useUnsent } from './unsent/useUnsentChat';

const UNSENT = 'Finish or review your unsent messages before deleting this chat.';

interface DeleteThread {
  api: HumanChatApi;
  threadId: string;
  chat: UnsentChat;
  onDeleted: () => void;
}

/** Takes the chat out of the user's own list, after a question. */
export function useDeleteThread({ api, threadId, chat, onDeleted }: DeleteThread) {
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const isMounted = useIsMounted();
  const [asking, setAsking] = useState(false);
  const [error, setError] = useState<string>();
  const hasUnsent = useUnsent(chat, () => chat.hasUnsentMessages());

  async function remove() {
    try {
      await api.remove?.(threadId);
    } catch (failure) {
      setError(errorMessage(failure, 'Could not delete the chat. Try again.'));
      return;
    } finally {
      setAsking(false);
    }
    refreshInboxes(queries);
    if (isMounted()) onDeleted();
  }

  return {
    asking,
    busy,
    error: error === UNSENT && !hasUnsent ? undefined : error,
    ask: () => {
      setError(hasUnsent ? UNSENT : undefined);
      setAsking(!hasUnsent);
    },
    cancel: () => setAsking(false),
    confirm: () => void run('delete', remove),
  };
}
