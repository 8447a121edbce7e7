import { Button, type ChatListMessage, InlineAlert, LoadError, MessageList, Stack, ThemedText } from '@marevo/ui';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AssetLeadMessage, AssetLeadThread } from '../../records/assets/AssetLead';
import type { LeadHistory } from './leadHistory';
import type { useLead } from './useLead';

interface LeadMessagesProps {
  history: LeadHistory;
  earlier: ReturnType<typeof useLead>['earlier'];
  online: boolean;
}

/** What buyer and seller have written so far. */
export function LeadMessages({ history, earlier, online }: LeadMessagesProps) {
  const other = otherSide(history.thread);
  const messages = useMemo(() => history.messages.map((one) => leadMessage(one, other)), [history.messages, other]);
  return (
    <MessageList
      testID="lead-messages"
      messages={messages}
      intro={
        history.olderCursor && (
          <Stack gap={2}>
            <Button
              size="sm"
              variant="secondary"
              disabled={!online}
              loading={earlier.busy}
              onPress={earlier.load}
              style={styles.earlier}
            >
              Earlier messages
            </Button>
            {earlier.problem !== undefined && <LoadError compact error={earlier.problem} />}
          </Stack>
        )
      }
    />
  );
}

function otherSide({ listing, you_are }: AssetLeadThread): string {
  if (listing?.vertical !== 'MOTORS' || !you_are) return 'Other participant';
  return you_are === 'BUYER' ? 'Seller' : 'Buyer';
}

function leadMessage(message: AssetLeadMessage, other: string): ChatListMessage {
  const { message_id: id, mine, body, created_at: createdAt, warning } = message;
  return {
    id,
    author: mine ? 'me' : 'them',
    senderLabel: mine ? 'You' : other,
    text: body,
    createdAt,
    body: warning ? (
      <View style={styles.warned}>
        <ThemedText selectable>{body}</ThemedText>
        <InlineAlert tone="warning">{warning}</InlineAlert>
      </View>
    ) : (
      body
    ),
  };
}

const styles = StyleSheet.create({ earlier: { alignSelf: 'center' }, warned: { gap: 8 } });
