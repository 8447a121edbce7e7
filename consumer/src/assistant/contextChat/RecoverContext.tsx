/*
 * Loads the customer's assistant threads, looks for the given id and then renders the conversation
 * in place. If the entry is missing or names no order or refund, or if the list can't be loaded,
 * the customer is led to the chat list instead.
 */
import { Button, EmptyState, failureOf, LoadError, LoadingSkeleton, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { listAssistantThreads } from '../../api/calls/assistant';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { ContextConversation } from './ContextConversation';
import { contextFromThreads } from './resolvedContext';

/** Finds out what a conversation is about if only its id is known. */
export function RecoverContext({ id }: { id: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const openChats = () => navigation.navigate('ChatHistory');
  // The id is part of the key, so each conversation has its own cached lookup. Without retries a
  // failure shows at once.
  const threads = useQuery({
    queryKey: ['context-link-lookup', id],
    // Wrapped in a function so that the query's own context object isn't passed on as an argument.
    queryFn: () => listAssistantThreads(),
    retry: false,
  });

  // Data comes first, so an open conversation stays on screen even if a later refetch fails.
  if (threads.data) {
    const context = contextFromThreads(id, threads.data);
    if (context) return <ContextConversation context={context} />;
    return (
      <EmptyState
        icon="chats"
        title="We couldn't find this chat"
        description="Open Chats to find your conversations."
        action={{ label: 'Open Chats', onPress: openChats }}
      />
    );
  }
  if (threads.isPending) return <LoadingSkeleton rows={4} label="Opening chat" style={styles.loading} />;
  // Neither data nor pending, so the request has failed.
  return (
    <>
      <LoadError {...failureOf(threads)} title="Couldn't open this chat" />
      <Button variant="secondary" onPress={openChats} style={styles.chats}>
        Open Chats
      </Button>
    </>
  );
}

const styles = StyleSheet.create({ loading: { padding: TOKENS.space[4] }, chats: { alignSelf: 'center' } });
