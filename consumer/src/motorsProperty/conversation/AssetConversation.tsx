import {
  Button,
  ChatComposer,
  ChatIconButton,
  ConversationHeader,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Row,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { motorChatChoices } from '../../chats/merchant/motorChatChoices';
import { QuestionChoices } from '../../chats/merchant/QuestionChoices';
import { useBackToChats } from '../../chats/useBackToChats';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { LeadMessages } from './LeadMessages';
import { useLead } from './useLead';
import { useLeadMessage } from './useLeadMessage';

/** A buyer and a seller write to each other about a listing. */
export function AssetConversation({ id }: { id: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const onBack = useBackToChats();
  const { lead, earlier } = useLead(id);
  const { data: history, online, isError, isFetching } = lead;
  const message = useLeadMessage(id, { history, readNow: lead.readNow });
  const { listing, you_are: side } = history?.thread ?? {};
  const canSend = lead.isLive && lead.isSuccess && !message.busy;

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
      <View style={styles.body}>
        {lead.isPending && online && <LoadingSkeleton rows={5} label="Loading messages" style={styles.padded} />}
        {isError && (
          <View style={styles.padded}>
            <LoadError compact error={lead.error} onRetry={lead.refetch} retrying={isFetching} />
          </View>
        )}
        {history && <LeadMessages history={history} earlier={earlier} online={online} />}
      </View>
      <ConversationFooter
        composer={
          <ChatComposer
            label="Message"
            placeholder="Write a message"
            value={message.draft}
            onChangeText={message.setDraft}
            onSend={message.send}
            maxLength={2000}
            busy={message.busy}
            lockInput={message.busy}
            sendBlocked={!canSend}
          />
        }
      >
        {!online && <InlineAlert tone="warning">Connect to send or refresh messages.</InlineAlert>}
        {message.failure && (
          <InlineAlert tone="alert" title={message.failure}>
            If the reply was lost, retry the same message without changing it.
          </InlineAlert>
        )}
        {listing?.vertical === 'MOTORS' && side && (
          <QuestionChoices
            title={side === 'SELLER' ? 'Choose a reply' : 'Choose a question'}
            choices={motorChatChoices('VEHICLE', side, listing.negotiable !== false)}
            disabled={!canSend}
            onChoose={message.setDraft}
          />
        )}
      </ConversationFooter>
    </>
  );
}

const styles = StyleSheet.create({
  top: { paddingVertical: TOKENS.space[2], paddingHorizontal: TOKENS.space[4] },
  rule: { flex: 1 },
  body: { flex: 1 },
  padded: { padding: TOKENS.space[4] },
});
