/*
 * Shows the messages as turns, newest first, and after them the question still on its way or
 * failed, with a typing indicator while the assistant is busy. Older messages load on demand
 * through the thread. When there is nothing to list, a skeleton, the assistant's mark or a load
 * error takes the place of the list.
 */
import { Arrivals, ChatBubble, LoadError, LoadingSkeleton, Stack, TOKENS, TurnList, TypingIndicator } from '@marevo/ui';
import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import { AssistantMark } from '../../shared/AssistantMark';
import { hasArrived } from '../talk/Turn';
import { Message } from './Message';
import { liveKeys, renewsPart } from './threadFacts';
import type { ShopTalk } from './useShopTalk';
import type { Thread } from './useThread';

interface ThreadMessagesProps {
  thread: Thread;
  shop: ShopTalk;
}

/** The conversation so far, with the question that has no answer yet. */
export function ThreadMessages({ thread, shop: { view, busy, baseCtx } }: ThreadMessagesProps) {
  const { messages, newestFirst, hasOlder, earlier } = thread;
  // Kept until the messages change, because `Message` compares this set by identity and a new one
  // would redraw the answers with blocks.
  const live = useMemo(() => liveKeys(newestFirst), [newestFirst]);
  const renderTurn = useCallback(
    (message: ShopAssistantMessage) => <Message message={message} baseCtx={baseCtx} live={live} />,
    [baseCtx, live],
  );

  // A turn being sent goes before one that failed. Once the turn is among the messages its bubble
  // is dropped, or the same words would stand there twice. A turn made from an action without text
  // has no bubble either.
  const open = view.sending ?? view.failed?.turn;
  const question = open && !hasArrived(open, messages) ? open.text : undefined;
  const trailing = useMemo(
    () =>
      (question !== undefined || busy) && (
        <Stack gap={3} style={styles.open}>
          {question !== undefined && <ChatBubble mine>{question}</ChatBubble>}
          {busy && <TypingIndicator label="Looking…" />}
        </Stack>
      ),
    [question, busy],
  );

  // `trailing` is false when there is neither a question nor a busy assistant, so a first question
  // already brings up the list.
  const isEmpty = newestFirst.length === 0 && !trailing;
  // Left undefined below while the first read is pending, which keeps "not known yet" apart from
  // an empty conversation.
  const theirs = messages.filter((message) => !isMine(message)).map(keyOf);
  return (
    <Arrivals theirs={thread.isPending ? undefined : theirs}>
      {isEmpty ? (
        <NoMessages thread={thread} />
      ) : (
        <TurnList
          turns={newestFirst}
          keyOf={keyOf}
          isMine={isMine}
          renews={renewsPart}
          renderTurn={renderTurn}
          onLoadOlder={hasOlder && earlier.problem === undefined ? earlier.load : undefined}
          intro={
            earlier.problem !== undefined ? (
              <LoadError compact error={earlier.problem} onRetry={earlier.load} retrying={earlier.busy} />
            ) : (
              earlier.busy && <LoadingSkeleton rows={1} label="Loading earlier messages" />
            )
          }
          trailing={trailing}
        />
      )}
    </Arrivals>
  );
}

const keyOf = ({ message_id }: ShopAssistantMessage) => message_id;
const isMine = ({ direction }: ShopAssistantMessage) => direction === 'INBOUND';

function NoMessages({ thread: { isPending, error, refetch, isFetching } }: Pick<ThreadMessagesProps, 'thread'>) {
  if (isPending) return <LoadingSkeleton rows={3} label="Loading your conversation" style={styles.loading} />;
  // The read is over and brought neither messages nor an error, so this is a conversation still to
  // be begun.
  if (!error) return <AssistantMark />;
  return <LoadError title="Couldn't load this conversation" error={error} onRetry={refetch} retrying={isFetching} />;
}

const styles = StyleSheet.create({
  open: { paddingTop: TOKENS.space[2] },
  loading: { flex: 1, padding: TOKENS.space[4] },
});
