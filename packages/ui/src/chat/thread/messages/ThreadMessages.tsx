import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { ConfirmDialog } from '../../../controls/dialogs/ConfirmDialog';
import { EmptyState } from '../../../states/EmptyState';
import { MessageList } from '../../conversation/messages/MessageList';
import type { HumanChatMessage } from '../../humanChatThread';
import { messagesOf, type ThreadHistory } from '../history/threadHistory';
import type { OutgoingMessage } from '../unsent/outgoingMessage';
import type { UnsentChat } from '../unsent/UnsentChat';
import type { UnsentView } from '../unsent/unsentView';
import { useUnsent } from '../unsent/useUnsentChat';
import { waysOut } from '../unsent/waysOut';
import { BeforeOldest, type BeforeOldestProps } from './BeforeOldest';
import { type PendingActions, pendingMessage } from './pendingMessage';
import { startsContext, threadMessage } from './threadMessage';
import type { PhotoCalls } from './usePhotoCalls';

interface ThreadMessagesProps {
  chat: UnsentChat;
  history: ThreadHistory;
  older: Omit<BeforeOldestProps, 'hasOlder'>;
  photoCalls: PhotoCalls;
  online: boolean;
  simple: boolean;
  renderContext?: (message: HumanChatMessage) => ReactNode;
}

/** All messages of the thread, read and unsent. The list is not drawn again while the user types. */
export function ThreadMessages(props: ThreadMessagesProps) {
  const { chat, history, older, photoCalls, online, simple, renderContext } = props;
  const [removing, setRemoving] = useState<string>();
  const unsent = useUnsent(chat, ({ messages }) => messages);
  const isReady = useUnsent(chat, ({ saved }) => saved === 'ready');
  const hasRoomForEdit = useUnsent(chat, isComposerFree) && simple;
  const isOpen = history.thread.access === 'OPEN';

  // Before the next frame, so that a message never stands there twice.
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

  const messages = useMemo(() => {
    const actionsFor = (message: OutgoingMessage): PendingActions => {
      const { cid, delivery } = message;
      const { retry, edit, remove } = waysOut(message, { isOpen, online, hasRoomForEdit });
      const removal =
        delivery.state === 'refused'
          ? { label: 'Remove not sent', onPress: () => void chat.remove(cid) }
          : { label: 'Remove', onPress: () => setRemoving(cid) };
      return {
        onRetry: retry ? () => void chat.retry(cid) : undefined,
        onEdit: edit ? () => void chat.edit(cid) : undefined,
        remove: remove ? removal : undefined,
      };
    };
    const all = [...read];
    for (const message of unsent) {
      const { state } = message.delivery;
      if (state === 'removing') continue;
      // What will never go out keeps its place in the conversation; what is on its way stands last.
      const time = state === 'refused' ? Date.parse(message.createdAt) : Number.POSITIVE_INFINITY;
      const next = all.findIndex(({ createdAt }) => Date.parse(createdAt) > time);
      all.splice(next < 0 ? all.length : next, 0, pendingMessage(message, isReady ? actionsFor(message) : {}, simple));
    }
    return all;
  }, [read, unsent, chat, isReady, isOpen, hasRoomForEdit, online, simple]);

  return (
    <>
      <MessageList
        messages={messages}
        intro={<BeforeOldest {...older} hasOlder={history.olderCursor !== null} />}
        empty={
          <EmptyState
            icon="chats"
            title="No messages yet"
            description="Say hello. Messages are for talking only; pickup, handover, collection and delivery are confirmed in their own steps."
          />
        }
        comfortable={simple}
        testID="chat-messages"
      />
      <ConfirmDialog
        open={removing !== undefined}
        title="Remove this message?"
        body="Marevo has not confirmed it, so it may have arrived. Removing it here does not take it back."
        confirmLabel="Remove"
        confirmVariant="danger"
        onConfirm={() => {
          if (removing) void chat.remove(removing);
          setRemoving(undefined);
        }}
        onCancel={() => setRemoving(undefined)}
      />
    </>
  );
}

/** Only a refused message makes the list look at the composer. */
function isComposerFree({ messages, text, photos, composing }: UnsentView): boolean {
  const isEditable = messages.some(({ delivery }) => delivery.state === 'refused' && delivery.editable);
  return isEditable && text === '' && photos.length === 0 && composing.state === 'free';
}
