import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AssistantProposal } from '../../chat/assistantApi';
import { ChatBubble } from '../../chat/conversation/ChatBubble';
import { SpokenOnArrival } from '../../chat/conversation/messages/Arrivals';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { TOKENS } from '../../theme/tokens';
import { AssistantAuthor } from '../AssistantAuthor';
import type { RoleChatMessage } from './roleChatMessage';

interface AssistantMessageRowProps {
  message: RoleChatMessage;
  onPropose: (proposal: AssistantProposal) => void;
}

export const AssistantMessageRow = memo(function AssistantMessageRow({ message, onPropose }: AssistantMessageRowProps) {
  const { id, direction, text, proposals } = message;
  const mine = direction === 'INBOUND';
  return (
    <View style={styles.row}>
      <ChatBubble mine={mine}>
        {!mine && <AssistantAuthor />}
        <SpokenOnArrival id={id}>
          <ThemedText selectable>{text}</ThemedText>
        </SpokenOnArrival>
        {proposals.length > 0 && (
          <View style={styles.proposals}>
            {proposals.map((proposal) => (
              <Button
                key={`${proposal.kind} ${proposal.action} ${proposal.label}`}
                size="sm"
                variant="secondary"
                trailingIcon={proposal.kind === 'navigate' ? 'arrow-right' : undefined}
                onPress={() => onPropose(proposal)}
              >
                {proposal.label}
              </Button>
            ))}
          </View>
        )}
      </ChatBubble>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { paddingTop: TOKENS.space[3] },
  proposals: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2], paddingTop: TOKENS.space[1] },
});
