import type { ReactNode } from 'react';
import { ChatComposer } from '../../conversation/composer/ChatComposer';
import { hasReplyGaps } from '../../replies/appendChatReply';
import type { UnsentChat } from '../unsent/UnsentChat';
import { useUnsent } from '../unsent/useUnsentChat';
import { FooterNote } from './FooterNote';

interface MessageBoxProps {
  chat: UnsentChat;
  simple: boolean;
  busy: boolean;
  /** The text must not change now. */
  locked: boolean;
  hasPhotos: boolean;
  onType: () => void;
  onSend: () => void;
  photoButton: ReactNode;
}

/** The words of the message. Nothing else of the thread is drawn again while the user types. */
export function MessageBox({ chat, simple, busy, locked, hasPhotos, onType, onSend, photoButton }: MessageBoxProps) {
  const text = useUnsent(chat, (view) => view.text);
  const hasGaps = simple && hasReplyGaps(text);
  return (
    <>
      {hasGaps && (
        <FooterNote urgent text="Fill in the missing order number or store name in your message before sending." />
      )}
      <ChatComposer
        label="Message"
        placeholder="Write a message"
        value={text}
        onChangeText={(next) => {
          chat.type(next);
          onType();
        }}
        onSend={onSend}
        maxLength={2000}
        busy={busy}
        lockInput={locked}
        sendBlocked={hasGaps}
        canSendEmpty={hasPhotos}
        comfortable={simple}
        leading={photoButton}
      />
    </>
  );
}
