/*
 * Holds the composer for a shop conversation, along with the photo strip, refusal notice, photo
 * reminder and question choices. The text lives in `useUnsentWords`, while photos and pending
 * messages live in the unsent chat of this thread, which `MerchantMessages` reads too. Sending
 * clears the text and passes it to `send`; a forbidden message can come back the other way,
 * through `takeBack`, into the draft.
 */
import {
  Button,
  ChatComposer,
  type ChatPhotoGate,
  InlineAlert,
  MessagingPolicyNotice,
  PhotoAttachButton,
  PhotoDraftStrip,
  ThemedText,
  useNetworkStatus,
  usePhotoDraft,
} from '@marevo/ui';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { fileMessagingAppeal } from '../../api/calls/messages';
import { ConversationFooter } from '../ConversationFooter';
import { useUnsentWords } from '../useUnsentWords';
import { motorChatChoices } from './motorChatChoices';
import { QuestionChoices } from './QuestionChoices';
import { useUnsentMerchantChat } from './useUnsentMerchantChat';

interface MerchantFooterProps {
  threadId: string;
  productId?: string;
  orderId?: string;
  photoGate?: ChatPhotoGate | null;
  /**
   * Offers ready-made questions; the parent sets it for a spare part that isn't tied to an order.
   */
  offersQuestions: boolean;
  /** The conversation could not be read. */
  isStale: boolean;
}

/** The message being written to a shop, and what stands in its way. */
export function MerchantFooter(props: MerchantFooterProps) {
  const { threadId, productId, orderId, photoGate, offersQuestions, isStale } = props;
  const { chat, photos, messages, refusal, send } = useUnsentMerchantChat(threadId);
  // The key carries the thread id, so the drafts of two shops don't mix.
  const [draft, setDraft] = useUnsentWords(`merchant:${threadId}`);
  const [reminderSeen, setReminderSeen] = useUnsentWords(`merchant-photos-reminder:${threadId}`);
  const { online } = useNetworkStatus();

  // The picker reports its changes to the chat, and the effect below feeds the chat's photos back
  // into the picker. That way, photos returned by `takeBack` show up in the draft again.
  const photoDraft = usePhotoDraft(undefined, chat.setPhotos);
  const { restore } = photoDraft;
  useEffect(() => restore(photos), [restore, photos]);

  // Holds the reminder's text, or something falsy when photos are locked, the reminder was closed,
  // or the server sent none.
  const reminder = photoGate?.allowed && !reminderSeen && photoGate.unlocked_reminder;
  const closeReminder = () => setReminderSeen('seen');

  // Only the latest forbidden message can be edited; older ones can be removed in the message
  // list.
  const forbidden = messages.filter(({ delivery }) => delivery.state === 'forbidden').at(-1);
  // A photo still being added counts as content. The edit button needs a fully empty draft, since
  // `takeBack` replaces the text.
  const isEmpty = draft.trim() === '' && photos.length === 0 && !photoDraft.busy;

  const submit = () => {
    if (isEmpty) return;
    // Sending while the reminder is visible counts as having seen it.
    if (reminder) closeReminder();
    // `draft` keeps its value for the rest of this call, so the next line still sends the full
    // text. Photos aren't passed along, because the chat already holds them.
    setDraft('');
    send({ body: draft.trim(), productId, orderId });
  };

  return (
    <ConversationFooter
      composer={
        <ChatComposer
          label="Message"
          placeholder="Write a message"
          value={draft}
          onChangeText={setDraft}
          onSend={submit}
          maxLength={2000}
          disabled={!online}
          sendBlocked={photoDraft.busy}
          canSendEmpty={photos.length > 0}
          leading={
            <PhotoAttachButton
              gate={photoGate}
              disabled={!online || photoDraft.busy || photoDraft.full}
              onPress={photoDraft.add}
            />
          }
        />
      }
    >
      {!online && <InlineAlert>You're offline. Messages send only when you're back online.</InlineAlert>}
      {refusal && <MessagingPolicyNotice error={refusal} onAppeal={fileMessagingAppeal} />}
      {forbidden && isEmpty && (
        <Button size="sm" variant="secondary" style={styles.edit} onPress={() => setDraft(chat.takeBack(forbidden))}>
          Edit the message
        </Button>
      )}
      {reminder && (
        <InlineAlert tone="warning" action={{ label: 'OK', onPress: closeReminder }}>
          {reminder}
        </InlineAlert>
      )}
      <PhotoDraftStrip photos={photos} onRemove={photoDraft.remove} />
      {photoDraft.error && <InlineAlert tone="alert">{photoDraft.error}</InlineAlert>}
      {photoGate && !photoGate.allowed && photoGate.locked_reason && (
        <ThemedText variant="caption" tone="muted">
          {photoGate.locked_reason}
        </ThemedText>
      )}
      {offersQuestions && (
        <QuestionChoices
          choices={motorChatChoices('PART', 'BUYER')}
          disabled={!online || isStale}
          draft={draft}
          setDraft={setDraft}
        />
      )}
    </ConversationFooter>
  );
}

const styles = StyleSheet.create({ edit: { alignSelf: 'flex-start' } });
