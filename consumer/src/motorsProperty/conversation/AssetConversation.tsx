/*
 * Joins one conversation's history, the message being written and the ready-made questions on a
 * single screen. `useLead` supplies the messages and the state of the connection; `useNextMessage`
 * takes that same query and supplies the draft and the sending. Reading and writing fail
 * separately: a failed read is shown above the messages already held, a failed send above the box.
 */
import {
  Button,
  ChatComposer,
  ChatIconButton,
  ConversationHeader,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Row,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { sendLeadMessage } from '../../api/calls/assetLeads';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { motorChatChoices } from '../../chats/merchant/motorChatChoices';
import { QuestionChoices } from '../../chats/merchant/QuestionChoices';
import { useBackToChats } from '../../chats/useBackToChats';
import { useNextMessage } from '../../chats/useNextMessage';
import { useConsumerEditing } from '../../navigation/ConsumerEditingContext';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetLeadMessage } from '../../records/assets/AssetLead';
import { LeadMessages } from './LeadMessages';
import { useLead } from './useLead';

/** A buyer and a seller write to each other about a listing. */
export function AssetConversation({ id }: { id: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const onBack = useBackToChats();
  const isKeyboardUp = useConsumerEditing();
  const lead = useLead(id);
  const { data: history, online, isError, isFetching } = lead;
  // The draft belongs to this lead through the key. `busy` and `isSending` are kept apart on
  // purpose: `isSending` locks the box, while `busy` alone blocks another send, so the next words
  // can be typed while the conversation is still being read again.
  const { draft, setDraft, send, work, isSending } = useNextMessage(`lead ${id}`, {
    query: lead,
    // `requestId` stays the same when the same text is tried again, which lets a retry be known as
    // the same message after a lost reply. Making a new ID here would break that.
    send: (text, requestId) => sendLeadMessage(id, { message: text, requestId }),
    // Gives the text of a message this side wrote and false for one from the other side, so equal
    // words from the other person do not count as one's own.
    ownWords: ({ mine, body }: AssetLeadMessage) => mine && body,
  });
  // Until the first read is in, both are undefined: the title falls back to "Conversation", and
  // the listing button and the questions stay away. For a vehicle, a missing `negotiable` counts
  // as negotiable; an explicit false is what changes the choices.
  const { listing, you_are: side } = history?.thread ?? {};
  // Blocks the send button and the ready-made choices alike. After a failed read, sending waits
  // until a read succeeds, even though older messages are still shown.
  const canSend = lead.isLive && lead.isSuccess && !work.busy;
  // Empty unless the last write failed. The advice beneath it, not to change the text, matters
  // because other words would go out as a new message.
  const failure = work.failureOf();

  return (
    <>
      <ConversationHeader
        title={listing?.title ?? 'Conversation'}
        onBack={onBack}
        backLabel="Back"
        actions={
          <ChatIconButton
            icon="refresh"
            label="Refresh messages"
            disabled={!online || isFetching}
            onPress={() => void lead.refetch()}
          />
        }
      />
      {/* Hidden while the keyboard is up: on a small phone, the messages need this room. */}
      {!isKeyboardUp && (
        <Row style={styles.top}>
          <ThemedText variant="caption" tone="muted" style={styles.rule}>
            Keep your conversation and payment arrangements on Marevo.
          </ThemedText>
          {listing && (
            <Button
              size="sm"
              variant="secondary"
              onPress={() => navigation.navigate('AssetListing', { listingId: listing.listingId })}
            >
              View listing
            </Button>
          )}
        </Row>
      )}
      <View style={styles.body}>
        {lead.isPending && online && <LoadingSkeleton rows={5} label="Loading messages" style={styles.padded} />}
        {isError && (
          <View style={styles.padded}>
            <LoadError compact {...failureOf(lead)} />
          </View>
        )}
        {history && <LeadMessages history={history} earlier={lead.earlier} />}
      </View>
      <ConversationFooter
        composer={
          <ChatComposer
            label="Message"
            placeholder="Write a message"
            value={draft}
            onChangeText={setDraft}
            onSend={send}
            maxLength={2000}
            busy={work.busy}
            lockInput={isSending}
            sendBlocked={!canSend}
          />
        }
      >
        {!online && <InlineAlert tone="warning">Connect to send or refresh messages.</InlineAlert>}
        {failure && (
          <InlineAlert tone="alert" title={failure}>
            If the reply was lost, retry the same message without changing it.
          </InlineAlert>
        )}
        {listing?.vertical === 'MOTORS' && side && (
          <QuestionChoices
            title={side === 'SELLER' ? 'Choose a reply' : 'Choose a question'}
            choices={motorChatChoices('VEHICLE', side, listing.negotiable !== false)}
            disabled={!canSend}
            draft={draft}
            setDraft={setDraft}
          />
        )}
      </ConversationFooter>
    </>
  );
}

/**
 * `body` takes the height left between header and footer, so the footer keeps its place with few
 * messages or many.
 */
const styles = StyleSheet.create({
  top: { paddingVertical: TOKENS.space[2], paddingHorizontal: TOKENS.space[4] },
  rule: { flex: 1 },
  body: { flex: 1 },
  padded: { padding: TOKENS.space[4] },
});
