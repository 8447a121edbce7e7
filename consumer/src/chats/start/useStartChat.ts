import { shortRequestKey, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { captureSessionGuard } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { useIsInFront } from '../../navigation/useIsInFront';
import { refreshChats } from '../chatsQuery';
import { type ChatStartKind, createChatStartAttempt, startRecoverableChat } from './startRecoverableChat';

interface ChatToStart {
  kind: ChatStartKind;
  start: (clientRequestId: string) => Promise<{ conversation_id: string }>;
  /** Called only if the screen is still in front. */
  onStarted: (conversationId: string) => void;
  /** What to say if the server gives no reason. */
  notStarted: string;
}

/** Begins a conversation with Marevo, one at a time. */
export function useStartChat({ kind, start, onStarted, notStarted }: ChatToStart) {
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { busy, problem, run } = useOneAction((failure) => serverMessage(failure, notStarted));
  // A retry on this screen names the same request, so the server opens one conversation.
  const [attempt] = useState(() => createChatStartAttempt(() => shortRequestKey()));

  const begin = async () => {
    const freshId = attempt.begin(kind);
    if (freshId === null) return;
    const isSameSession = captureSessionGuard();
    try {
      const { conversation_id } = await startRecoverableChat({ kind, freshId, isSameSession, start });
      attempt.finish(kind, true);
      if (!isSameSession()) return;
      refreshChats(queries);
      if (isInFront()) onStarted(conversation_id);
    } catch (failure) {
      attempt.finish(kind, false);
      throw failure;
    }
  };

  return { busy, error: problem, startChat: () => void run('start', begin) };
}
