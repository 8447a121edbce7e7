import { type ComponentProps, useMemo, useState } from 'react';
import { ConfirmDialog } from '../../../controls/dialogs/ConfirmDialog';
import { useNetworkStatus } from '../../../network/useNetworkStatus';
import type { ChatListMessage } from '../../conversation/messages/chatListMessage';
import { MessageList } from '../../conversation/messages/MessageList';
import type { OutgoingMessage } from '../unsent/outgoingMessage';
import type { UnsentChat } from '../unsent/UnsentChat';
import type { UnsentView } from '../unsent/unsentView';
import { useUnsent } from '../unsent/useUnsentChat';
import { waysOut } from '../unsent/waysOut';
import { type PendingActions, pendingMessage } from './pendingMessage';

interface MessagesWithUnsentProps extends Pick<ComponentProps<typeof MessageList>, 'intro' | 'empty'> {
  chat: UnsentChat;
  /** What the server has shown of the thread, oldest first. */
  read: readonly ChatListMessage[];
  /** The thread can be written to. */
  isOpen: boolean;
  simple: boolean;
}

/** The messages that were read, and among them those that did not go out, with what the user can do about each. */
export function MessagesWithUnsent({ chat, read, isOpen, simple, ...ends }: MessagesWithUnsentProps) {
  const { online } = useNetworkStatus();
  const [removing, setRemoving] = useState<string>();
  const unsent = useUnsent(chat, ({ messages }) => messages);
  const isReady = useUnsent(chat, ({ saved }) => saved === 'ready');
  const hasRoomForEdit = useUnsent(chat, isComposerFree) && simple;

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
      <MessageList {...ends} messages={messages} comfortable={simple} testID="chat-messages" />
      <ConfirmDialog
        open={removing !== undefined}
        title="Remove this message?"
        body="It may have arrived. Removing it here does not delete it for others."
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

/**
 * Looks at the composer only if a refused message can be edited. Otherwise the list would be drawn again while the user
 * types.
 */
function isComposerFree({ messages, text, photos, composing }: UnsentView): boolean {
  const isEditable = messages.some(({ delivery }) => delivery.state === 'refused' && delivery.editable);
  return isEditable && text === '' && photos.length === 0 && composing.state === 'free';
}
