import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsCovered } from '../../layout/Covered';
import { usePhoneBack } from '../../layout/navigation/usePhoneBack';
import { ScreenContainer } from '../../layout/ScreenContainer';
import { errorMessage } from '../../network/errorMessage';
import { EmptyState } from '../../states/EmptyState';
import { LoadingSkeleton } from '../../states/LoadingSkeleton';
import { TOKENS } from '../../theme/tokens';
import { ConversationHeader } from '../conversation/ConversationHeader';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatMessage, HumanChatThread } from '../humanChatThread';
import { ClosedNote } from './footer/ClosedNote';
import { useReadMark } from './history/useReadMark';
import { useThread } from './history/useThread';
import { MessagesWithUnsent } from './messages/MessagesWithUnsent';
import { OpenConversation } from './OpenConversation';
import { useReplay } from './unsent/useReplay';
import { useUnsent, useUnsentChat } from './unsent/useUnsentChat';

export interface ChatThreadProps {
  api: HumanChatApi;
  threadId: string;
  /** Keeps this view of the thread apart from another one. */
  queryScope?: string;
  /** Leaves the thread, also after it was deleted. */
  onBack: () => void;
  onOpenOrder?: (thread: HumanChatThread) => void;
  /** For a thread that stands beside the list of threads. */
  hideBack?: boolean;
  /**
   * Another screen stands in front. Until it goes, nothing is read here, and the phone's back button does not leave
   * this thread.
   */
  covered?: boolean;
  /** Larger, with quick replies and a choice between camera and photo library. */
  simple?: boolean;
  /** Stands under the head. */
  renderThreadContext?: (thread: HumanChatThread) => ReactNode;
  /** Stands in the bubble of a message that is about something new. Keep the function between two drawings. */
  renderMessageContext?: (message: HumanChatMessage) => ReactNode;
}

/** Reads the thread and decides what there is to show. */
export function ChatThreadBody(props: ChatThreadProps) {
  const { api, threadId, queryScope, onBack, hideBack = false, simple = false } = props;
  const covered = useIsCovered() || props.covered === true;
  const chat = useUnsentChat(api, threadId);
  const hasUnsent = useUnsent(chat, ({ messages }) => messages.length > 0);
  const { query, read, isLive, history } = useThread({ api, threadId, queryScope, chat, covered });
  const { data, dataUpdatedAt: answeredAt } = query;
  /** The last failure stays on screen while a thread that did not open is read again by itself. */
  const [lastError, setLastError] = useState(query.error);
  if (query.error && query.error !== lastError) setLastError(query.error);
  const error = query.error ?? (data ? null : lastError);

  const readIsOpen = useCallback(async () => {
    const answer = await read();
    if (!answer.data || answer.isError) throw answer.error;
    return answer.data.thread.access === 'OPEN';
  }, [read]);
  useReplay({ chat, readIsOpen, isOpen: data?.thread.access === 'OPEN', isLive, answeredAt });
  useReadMark({ api, threadId, history: data, answeredAt, isLive, simple });
  usePhoneBack(() => {
    const isForThis = !hideBack && !covered;
    if (isForThis) onBack();
    return isForThis;
  });

  if (!chat.isCurrent()) {
    return (
      <EmptyState
        icon="lock"
        title="Session changed"
        description="Reopen this chat from your signed-in account."
        style={styles.fill}
      />
    );
  }
  if (!data || isShutOut(error)) {
    return (
      <>
        <ConversationHeader title="Conversation" onBack={hideBack ? undefined : onBack} backLabel="Back to Chat" />
        {query.isLoading && !error ? (
          <LoadingSkeleton rows={5} label="Loading the conversation" style={styles.loading} />
        ) : (
          <EmptyState
            icon="chats"
            title="Conversation unavailable"
            description={isShutOut(error) ? errorMessage(error, NO_ACCESS) : errorMessage(error)}
            action={{ label: 'Try again', loading: query.isFetching, onPress: () => void read() }}
          />
        )}
        {isShutOut(error) && <ClosedNote chat={chat} />}
        {isShutOut(error) && hasUnsent && (
          <MessagesWithUnsent chat={chat} read={NONE_READ} isOpen={false} simple={simple} />
        )}
      </>
    );
  }
  return (
    <ScreenContainer mode="fixed" padded={false}>
      <OpenConversation
        {...props}
        simple={simple}
        chat={chat}
        history={data}
        shown={history}
        refreshFailed={query.isError}
        onRefresh={() => void read()}
      />
    </ScreenContainer>
  );
}

const NONE_READ: [] = [];

const NO_ACCESS = 'You no longer have access to this conversation.';

/**
 * Whether the user can't open the thread any more. Any other failure is temporary, and leaves the messages on screen.
 */
const isShutOut = (error: unknown) => [403, 404].includes(Number((error as { status?: unknown } | null)?.status));

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'center' },
  loading: { padding: TOKENS.space[4] },
});
