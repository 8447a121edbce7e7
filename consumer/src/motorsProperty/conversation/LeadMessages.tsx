/*
 * Maps the stored messages of a lead to the shape the shared chat list draws, in order of time and
 * with a name for each side.
 */
import { type ChatListMessage, InlineAlert, ThemedText } from '@marevo/ui';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MessageHistory } from '../../chats/history/messageHistory';
import { PeopleMessages } from '../../chats/people/PeopleMessages';
import type { AssetLeadMessage, AssetLeadThread } from '../../records/assets/AssetLead';
import type { useLead } from './useLead';

interface LeadMessagesProps {
  history: MessageHistory<AssetLeadThread, AssetLeadMessage>;
  earlier: ReturnType<typeof useLead>['earlier'];
}

/** What buyer and seller have written so far. */
export function LeadMessages({ history, earlier }: LeadMessagesProps) {
  const other = otherSide(history.thread);
  // Sorts a copy, because `sort` changes its array in place and this one belongs to the held
  // history.
  const messages = useMemo(
    () => [...history.messages].sort(byTime).map((one) => leadMessage(one, other)),
    [history.messages, other],
  );
  return (
    <PeopleMessages
      testID="lead-messages"
      messages={messages}
      hasEarlier={history.olderCursor !== null}
      earlier={earlier}
    />
  );
}

/**
 * Messages of the same moment are ordered by ID, so they do not swap places between reads.
 */
const byTime = (one: AssetLeadMessage, other: AssetLeadMessage) =>
  compare(one.created_at, other.created_at) || compare(one.message_id, other.message_id);

/**
 * Compares plain text, which matches the order of time as long as the timestamps share one format
 * and zone.
 */
const compare = (one: string, other: string) => (one === other ? 0 : one < other ? -1 : 1);

/**
 * Names the reader's counterpart: a buyer sees "Seller". Without a vehicle listing or a known
 * side, the neutral name is used.
 */
function otherSide({ listing, you_are }: AssetLeadThread): string {
  if (listing?.vertical !== 'MOTORS' || !you_are) return 'Other participant';
  return you_are === 'BUYER' ? 'Seller' : 'Buyer';
}

/**
 * `text` stays the plain words even when a warning turns `body` into a view.
 */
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

const styles = StyleSheet.create({ warned: { gap: 8 } });
