import { type ReactNode, useCallback, useMemo, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { AssistantProposal } from '../../chat/assistantApi';
import { Arrivals } from '../../chat/conversation/messages/Arrivals';
import { TurnList } from '../../chat/conversation/messages/TurnList';
import { TypingIndicator } from '../../chat/conversation/TypingIndicator';
import { scrollAgain } from '../../surroundings/scrollAgain';
import { TOKENS } from '../../theme/tokens';
import { ASSISTANT_NAME } from '../assistantName';
import { AssistantMessageRow } from './AssistantMessageRow';
import type { RoleChatMessage } from './roleChatMessage';

interface AssistantMessagesProps {
  /** Oldest first. */
  messages: readonly RoleChatMessage[];
  busy: boolean;
  /** Stands below the messages, such as a question whose outcome is not known. */
  pending?: ReactNode;
  intro?: ReactNode;
  /** Shown when there are no messages. */
  empty?: ReactNode;
  onPropose: (proposal: AssistantProposal) => void;
}

/** The part of an assistant conversation that scrolls. */
export function AssistantMessages({ messages, busy, pending, intro, empty, onPropose }: AssistantMessagesProps) {
  const typing = useMemo(() => busy && <TypingIndicator label={`${ASSISTANT_NAME} is thinking…`} />, [busy]);
  const trailing = pending ? (
    <>
      {pending}
      {typing}
    </>
  ) : (
    typing
  );
  const turns = useMemo(() => [...messages].reverse(), [messages]);
  const renderTurn = useCallback(
    (message: RoleChatMessage) => <AssistantMessageRow message={message} onPropose={onPropose} />,
    [onPropose],
  );
  const page = useRef<ScrollView>(null);
  if (messages.length === 0) {
    return (
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        // Scrolls to what became of a question, and to "Retry": they stand below the question, however long it is.
        onContentSizeChange={() => pending && scrollAgain(() => page.current?.scrollToEnd({ animated: false }))}
        contentContainerStyle={styles.empty}
      >
        {intro}
        {!busy && empty}
        {trailing}
      </ScrollView>
    );
  }
  return (
    <Arrivals theirs={messages.filter((message) => !isMine(message)).map(keyOf)}>
      <TurnList
        turns={turns}
        keyOf={keyOf}
        isMine={isMine}
        renderTurn={renderTurn}
        intro={intro}
        trailing={trailing}
        contentContainerStyle={styles.rows}
      />
    </Arrivals>
  );
}

const keyOf = ({ id }: RoleChatMessage) => id;
const isMine = ({ direction }: RoleChatMessage) => direction === 'INBOUND';

const styles = StyleSheet.create({
  // Room for the focus rings of the buttons, which the list would clip.
  rows: { padding: TOKENS.space[1] },
  empty: { flexGrow: 1, padding: TOKENS.space[1], gap: TOKENS.space[3] },
});
