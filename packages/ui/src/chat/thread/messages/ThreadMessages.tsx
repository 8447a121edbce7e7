import { type ReactNode, useLayoutEffect, useMemo } from 'react';
import { EmptyState } from '../../../states/EmptyState';
import type { HumanChatMessage } from '../../humanChatThread';
import { messagesOf, type ThreadHistory } from '../history/threadHistory';
import type { UnsentChat } from '../unsent/UnsentChat';
import { BeforeOldest, type BeforeOldestProps } from './BeforeOldest';
import { MessagesWithUnsent } from './MessagesWithUnsent';
import { startsContext, threadMessage } from './threadMessage';
import type { PhotoCalls } from './usePhotoCalls';

interface ThreadMessagesProps {
  chat: UnsentChat;
  history: ThreadHistory;
  older: Omit<BeforeOldestProps, 'hasOlder'>;
  photoCalls: PhotoCalls;
  simple: boolean;
  renderContext?: (message: HumanChatMessage) => ReactNode;
}

/** All messages of the thread, read and unsent. The list is not drawn again while the user types. */
export function ThreadMessages(props: ThreadMessagesProps) {
  const { chat, history, older, photoCalls, simple, renderContext } = props;

  // Removes the unsent copy of a message that has arrived. Before the next frame, so that it never stands there twice.
  useLayoutEffect(() => chat.settle(history.includes), [chat, history.includes]);

  const read = useMemo(() => {
    const { counterpart } = history.thread;
    return messagesOf(history).map((message, index, all) =>
      threadMessage(message, {
        counterpart,
        photoCalls,
        comfortable: simple,
        context: renderContext && startsContext(message, all[index - 1]) ? renderContext(message) : undefined,
      }),
    );
  }, [history, photoCalls, simple, renderContext]);

  return (
    <MessagesWithUnsent
      chat={chat}
      read={read}
      isOpen={history.thread.access === 'OPEN'}
      simple={simple}
      intro={<BeforeOldest {...older} hasOlder={history.olderCursor !== null} />}
      empty={
        <EmptyState
          icon="chats"
          title="No messages yet"
          description="Say hello. Messages are for talking only; pickup, handover, collection and delivery are confirmed in their own steps."
        />
      }
    />
  );
}
