import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { TOKENS } from '../../../theme/tokens';
import { PhotoAttachButton } from '../../photos/PhotoAttachButton';
import { PhotoDraftStrip } from '../../photos/PhotoDraftStrip';
import { usePhotoDraft } from '../../photos/usePhotoDraft';
import { appendChatReply } from '../../replies/appendChatReply';
import { ReplyTemplatePicker } from '../../replies/ReplyTemplatePicker';
import type { UnsentView } from '../unsent/unsentView';
import { useUnsent } from '../unsent/useUnsentChat';
import { FooterNote } from './FooterNote';
import { MessageBox } from './MessageBox';
import { PhotoSourceMenu } from './PhotoSourceMenu';
import type { ThreadFooterProps } from './ThreadFooter';

interface ThreadComposerProps extends ThreadFooterProps {
  /** Stands above everything else. */
  children: ReactNode;
}

/** The message being written: its photos, prepared replies, and whatever keeps it from going out. */
export function ThreadComposer({ api, chat, thread, online, simple, children }: ThreadComposerProps) {
  const photos = useUnsent(chat, (view) => view.photos);
  const composing = useUnsent(chat, (view) => view.composing.state);
  const note = useUnsent(chat, (view) => view.note);
  const isReady = useUnsent(chat, ({ saved }) => saved === 'ready');
  const isKept = useUnsent(chat, (view) => view.isKept);
  const hasDraft = useUnsent(chat, (view) => view.text.trim() !== '' || view.photos.length > 0);
  const isRefused = useUnsent(chat, ({ policyRefusal }) => policyRefusal);
  const isSendingPhotos = useUnsent(chat, hasPhotosUnderWay);
  const draft = usePhotoDraft(undefined, chat.setPhotos, chat.photoOwner);
  const [choosingSource, setChoosingSource] = useState(false);
  const [replyError, setReplyError] = useState<string | null>(null);

  const { restore } = draft;
  useEffect(() => restore(photos), [restore, photos]);

  const gate = thread.photos;
  const isUnsaved = composing === 'unsaved';
  const isLocked = !isReady || isUnsaved || composing === 'saving';
  const isHeld = isLocked || composing === 'sending' || draft.busy;

  const send = () => {
    setReplyError(null);
    void chat.send({ photosAllowed: gate?.allowed === true });
  };
  const addReply = (reply: string) => {
    const { text, error } = appendChatReply(chat.getView().text, reply);
    setReplyError(error);
    if (!error) chat.type(text);
    return !error;
  };

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.notes} contentContainerStyle={styles.content}>
        {children}
        {!online && isKept && (
          <FooterNote text="Offline: save your message and photos now. Open this chat when connected to send them." />
        )}
        {!online && !isKept && hasDraft && (
          <FooterNote urgent text="Your message is still here. Send it when you are connected." />
        )}
        {note && <FooterNote urgent text={note} />}
        {isUnsaved && (
          <Button size="sm" variant="secondary" icon="refresh" onPress={send}>
            Retry saving message
          </Button>
        )}
        {simple && choosingSource && gate?.allowed && (
          <PhotoSourceMenu
            disabled={isHeld}
            onChoose={(source) => {
              setChoosingSource(false);
              draft.add(source);
            }}
            onCancel={() => setChoosingSource(false)}
          />
        )}
        {draft.busy && <FooterNote text="Preparing photo…" />}
        {isSendingPhotos && <FooterNote text="Sending photos…" />}
        <PhotoDraftStrip photos={photos} onRemove={(position) => !isHeld && draft.remove(position)} />
        {draft.error && <FooterNote urgent text={draft.error} />}
        {gate && !gate.allowed && gate.locked_reason && <FooterNote text={gate.locked_reason} />}
        {api.replyTemplates && !isLocked && (
          <ReplyTemplatePicker
            key={JSON.stringify([thread.order_id, thread.product_context?.merchant_product_id])}
            api={api}
            thread={thread}
            onPick={addReply}
            simple={simple}
          />
        )}
        {replyError && <FooterNote urgent text={replyError} />}
      </ScrollView>
      <MessageBox
        chat={chat}
        simple={simple}
        busy={composing === 'saving' || composing === 'sending' || draft.busy}
        locked={isLocked}
        hasPhotos={photos.length > 0}
        onType={() => setReplyError(null)}
        onSend={send}
        photoButton={
          <PhotoAttachButton
            gate={gate}
            disabled={isHeld || draft.full}
            onPress={() => (simple ? setChoosingSource(!choosingSource) : draft.add())}
          />
        }
      />
      {isRefused && thread.blocked_notice && <InlineAlert tone="alert">{thread.blocked_notice}</InlineAlert>}
    </>
  );
}

const hasPhotosUnderWay = ({ messages }: UnsentView) =>
  messages.some(({ delivery, photos }) => delivery.state === 'sending' && photos.length > 0);

const styles = StyleSheet.create({
  // On a low window these scroll, so that the message box stays in sight.
  notes: { flexGrow: 0, flexShrink: 1 },
  content: { gap: TOKENS.space[2] },
});
