/*
 * Shows one support case as a conversation and lets the customer reply. A polled query brings the
 * case, its messages are mapped for the list, and useSupportMessage holds the draft and sends it.
 * The answer to a reply is the whole case and goes into the cache entry the page reads from, so
 * the new message appears by way of the query. A failed read and a failed reply are told in
 * different places, because the thread can stay usable after either.
 */
import {
  Avatar,
  ChatComposer,
  ConversationHeader,
  EmptyState,
  InlineAlert,
  LoadingSkeleton,
  MessageList,
  shortOrderNumber,
  TOKENS,
} from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { getSupportCase, replyToSupportCase } from '../../api/calls/support';
import { serverMessage } from '../../api/serverMessage';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { SupportCaseStrip } from '../../chats/support/SupportCaseStrip';
import { supportMessage } from '../../chats/support/supportMessage';
import { useSupportMessage } from '../../chats/support/useSupportMessage';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { caseStatusText } from '../../texts/supportTexts';

/**
 * Reading and writing the cache both take the key from here; with two separate keys a reply would
 * land where the page doesn't look.
 */
const supportCaseQuery = (caseId: string) =>
  queryOptions({ queryKey: ['support-case', caseId], queryFn: () => getSupportCase(caseId) });

const replyFailure = (error: unknown) =>
  serverMessage(error, 'Could not send. Your reply is still in the box below; try again.');

/** One question that a person of support looks after. */
export function SupportCase({ navigation, route }: ConsumerScreenProps<'SupportCase'>) {
  const { caseId } = route.params;
  const queries = useQueryClient();
  // A later read that fails leaves the earlier case in place, so data and an error can be there
  // together.
  const query = usePolledQuery(supportCaseQuery(caseId));
  const { data: found, isError, error } = query;
  // Tied to the case, so typing a reply doesn't map the whole thread again.
  const messages = useMemo(() => found?.messages.map((one) => supportMessage(one, 'Assistant')) ?? [], [found]);
  // The name carries the case id, which keeps the draft of one case apart from another's.
  const reply = useSupportMessage(`support case ${caseId}`, {
    query,
    // Stores the returned case at once, so the reply shows even if the next read fails.
    send: async (text) =>
      queries.setQueryData(supportCaseQuery(caseId).queryKey, await replyToSupportCase(caseId, text)),
    messageOf: replyFailure,
  });
  const failure = reply.work.failureOf();
  // False without an error, otherwise the text to show above the thread.
  const problem = isError && readFailure(error);
  // The skeleton is for the first read alone. After a failed first read the header still renders,
  // so there is a way back.
  if (!found && !problem) return <LoadingSkeleton rows={4} label="Loading the support case" style={styles.loading} />;
  return (
    <>
      <ConversationHeader
        title={found?.order_id ? `Support · order ${shortOrderNumber(found.order_id)}` : 'Support case'}
        subtitle={found && caseStatusText(found.status)}
        avatar={<Avatar name="Marevo Support" kind="support" size={36} />}
        onBack={() => backOr(navigation, () => navigation.navigate('ChatHistory'))}
      />
      {problem && (
        <InlineAlert tone="alert" style={styles.problem}>
          {problem}
        </InlineAlert>
      )}
      {found && (
        <>
          <SupportCaseStrip {...found} />
          <MessageList
            messages={messages}
            empty={<EmptyState compact icon="support" title="No messages in this case yet." />}
          />
          <ConversationFooter
            composer={
              <ChatComposer
                label="Reply to support"
                placeholder={
                  found.status === 'RESOLVED' ? 'Still need help? Reply to reopen' : 'Add details for support'
                }
                value={reply.draft}
                onChangeText={reply.setDraft}
                onSend={reply.send}
                busy={reply.work.busy}
                lockInput={reply.isSending}
              />
            }
          >
            {failure && <InlineAlert tone="alert">{failure}</InlineAlert>}
          </ConversationFooter>
        </>
      )}
    </>
  );
}

/**
 * Only a 404 says that the case doesn't exist. Any other failure, such as a 500 or a lost
 * connection, says no more than that it could not be loaded.
 */
const readFailure = (error: unknown): string =>
  error instanceof ApiError && error.status === 404
    ? 'This support case was not found.'
    : 'Could not load this support case.';

const styles = StyleSheet.create({
  loading: { padding: TOKENS.space[4] },
  problem: { margin: TOKENS.space[2] },
});
