import {
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useCallback,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AssistantProposal } from '../../chat/assistantApi';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import type { PickedImage } from '../../media/pickImage';
import { TOKENS } from '../../theme/tokens';
import { AssistantMessages } from './AssistantMessages';
import { PendingQuestion } from './PendingQuestion';
import { ProposalReview } from './ProposalReview';
import { QuestionComposer } from './QuestionComposer';
import { NO_DRAFT, type QuestionDraft } from './questionDraft';
import type { RoleChatMessage } from './roleChatMessage';

interface RoleAssistantChatProps {
  /** Oldest first. Make a new list only when a message has changed. */
  messages: readonly RoleChatMessage[];
  onSend: (text: string, image?: PickedImage) => void;
  onProposal: (proposal: AssistantProposal) => void;
  /** The assistant is at work. */
  busy?: boolean;
  error?: string | null;
  placeholder?: string;
  allowImage?: boolean;
  allowVoice?: boolean;
  /** Asks before a proposal of the kind "endpoint" goes to `onProposal`. */
  confirmActions?: boolean;
  /** A question whose outcome is not known. */
  pending?: { text: string; hasImage: boolean } | null;
  onRetry?: () => void;
  /** Takes all free height. */
  fill?: boolean;
  /** Shown with `fill` when there are no messages. */
  empty?: ReactNode;
  /** Stands above the oldest message. */
  intro?: ReactNode;
  inputDisabled?: boolean;
  /** Nothing can be asked yet, but the next question can be written. */
  sendBlocked?: boolean;
  pendingLocksComposer?: boolean;
  /** For a host that keeps what is typed: the pair that `useState` gives. */
  draft?: [QuestionDraft, Dispatch<SetStateAction<QuestionDraft>>];
}

/** A conversation with the assistant, and the user's next question. It calls no server itself. */
export function RoleAssistantChat({
  messages,
  onSend,
  onProposal,
  busy = false,
  error,
  placeholder = 'Ask Marevo AI',
  allowImage = true,
  allowVoice = true,
  confirmActions = false,
  pending,
  onRetry,
  fill = false,
  empty,
  intro,
  inputDisabled = false,
  sendBlocked = false,
  pendingLocksComposer = false,
  draft,
}: RoleAssistantChatProps) {
  const ownDraft = useState(NO_DRAFT);
  const [text, setText] = draft ?? ownDraft;
  const { review, propose, endReview } = useProposals(onProposal, confirmActions);
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.column, fill && styles.fill]}>
      {(fill || busy || pending || messages.length > 0) && (
        <View style={fill ? styles.fill : { maxHeight: Math.max(240, height - 340) }}>
          <AssistantMessages
            messages={messages}
            busy={busy}
            // Stands among the messages, where the user can read a long question whole.
            pending={
              pending && (
                <PendingQuestion {...pending} onRetry={onRetry} retryDisabled={busy || inputDisabled || sendBlocked} />
              )
            }
            intro={intro}
            empty={empty}
            onPropose={propose}
          />
        </View>
      )}
      {review && (
        <ProposalReview
          label={review.label}
          onConfirm={() => {
            endReview();
            onProposal(review);
          }}
          onCancel={endReview}
        />
      )}
      {error ? <InlineAlert tone="alert">{error}</InlineAlert> : null}
      <QuestionComposer
        draft={text}
        setDraft={setText}
        onSend={onSend}
        placeholder={placeholder}
        busy={busy}
        disabled={inputDisabled || pendingLocksComposer}
        sendBlocked={sendBlocked}
        allowImage={allowImage}
        allowVoice={allowVoice}
      />
    </View>
  );
}

/** A proposal acts at once when the user taps it, unless it changes something and the host wants it confirmed. */
function useProposals(onProposal: (proposal: AssistantProposal) => void, confirmActions: boolean) {
  const [review, setReview] = useState<AssistantProposal>();
  const choose = useRef(onProposal);
  useLayoutEffect(() => {
    choose.current = onProposal;
  });
  const propose = useCallback(
    (proposal: AssistantProposal) => {
      if (confirmActions && proposal.kind === 'endpoint') setReview(proposal);
      else choose.current(proposal);
    },
    [confirmActions],
  );
  return { review, propose, endReview: () => setReview(undefined) };
}

const styles = StyleSheet.create({
  column: { gap: TOKENS.space[2] },
  fill: { flex: 1, minHeight: 0 },
});
