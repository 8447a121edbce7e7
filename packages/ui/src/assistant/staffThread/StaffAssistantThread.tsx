import { type ReactNode, useMemo } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { AssistantApi, AssistantProposal } from '../../chat/assistantApi';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { BackLink } from '../../layout/BackLink';
import { isAppLockRequest } from '../../security/lockSettings/isAppLockRequest';
import { SecuritySettings } from '../../security/lockSettings/SecuritySettings';
import { LoadingSkeleton } from '../../states/LoadingSkeleton';
import { TOKENS } from '../../theme/tokens';
import { RoleAssistantChat } from '../conversation/RoleAssistantChat';
import { ThreadRecovery } from './ThreadRecovery';
import { ThreadWelcome } from './ThreadWelcome';
import { isBusy, isHeldUp, isReading, mayAsk, mayStartNew, shownMessages } from './threadView';
import { useStaffThread } from './useStaffThread';

interface StaffAssistantThreadProps {
  /** Give the same client at each drawing: another one opens another conversation. */
  api: AssistantApi;
  /** Absent: the user's general conversation. */
  conversationId?: string;
  /** Stands in place of the conversation's own name. */
  title?: string;
  /** Takes a proposal that the user has tapped. The message of an error that it throws is shown. */
  onProposal?: (proposal: AssistantProposal) => unknown;
  allowImage?: boolean;
  allowVoice?: boolean;
  confirmActions?: boolean;
  /** The assistant explains and proposes no actions. */
  guidanceOnly?: boolean;
  header?: ReactNode;
  /** Stands above the oldest message. */
  intro?: ReactNode;
  /** Questions that can be asked with one tap while there is no message. */
  suggestions?: readonly string[];
  back?: { label: string; onPress: () => void };
  newChat?: boolean;
}

/** A conversation with Marevo AI for people who work on the platform. It fills its parent. */
export function StaffAssistantThread({
  api,
  conversationId,
  title,
  onProposal,
  guidanceOnly = false,
  header,
  suggestions,
  back,
  newChat = false,
  ...chat
}: StaffAssistantThreadProps) {
  const { thread, view } = useStaffThread(api, conversationId);
  const { turn, opening, error, draft, lockSettings } = view;
  // Without `onProposal`, a proposal would be a button that does nothing.
  const messages = useShownMessages(view, guidanceOnly || !onProposal);
  const pending = turn.state === 'unknown' ? turn.request : undefined;
  const empty = {
    running: <LoadingSkeleton rows={2} label="Loading the conversation" />,
    failed: null,
    done: !pending && (
      <ThreadWelcome
        guidanceOnly={guidanceOnly}
        suggestions={suggestions}
        suggestionsDisabled={!mayAsk(view)}
        onSuggestion={(text) => void thread.ask(text)}
      />
    ),
  };
  return (
    <View style={styles.column}>
      {back && <BackLink {...back} />}
      <View style={styles.head}>
        <ThemedText variant="heading" numberOfLines={2} style={styles.title}>
          {title ?? view.label ?? 'Marevo AI'}
        </ThemedText>
        {newChat && (
          <Button size="sm" variant="secondary" icon="plus" disabled={!mayStartNew(view)} onPress={thread.startNew}>
            New chat
          </Button>
        )}
      </View>
      {header}
      <ThreadRecovery thread={thread} view={view} />
      <RoleAssistantChat
        {...chat}
        fill
        messages={messages}
        empty={empty[opening]}
        onSend={(text, image) => {
          // The lock settings come in the keyboard's place.
          if (isAppLockRequest(text, lockSettings)) Keyboard.dismiss();
          void thread.ask(text, image);
        }}
        onProposal={(proposal) => void thread.act(() => onProposal?.(proposal))}
        busy={isBusy(view)}
        inputDisabled={isHeldUp(view)}
        sendBlocked={isReading(view)}
        error={error}
        pending={pending && { text: pending.text, hasImage: Boolean(pending.image) }}
        onRetry={pending && (() => void thread.retry())}
        pendingLocksComposer={Boolean(pending)}
        draft={[draft, thread.setDraft]}
      />
      {lockSettings && (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.settings}>
          <SecuritySettings />
        </ScrollView>
      )}
    </View>
  );
}

function useShownMessages(view: Parameters<typeof shownMessages>[0], withoutProposals: boolean) {
  const { messages, turn, conversationId } = view;
  return useMemo(() => {
    const shown = shownMessages({ messages, turn, conversationId });
    return withoutProposals ? shown.map((message) => ({ ...message, proposals: [] })) : shown;
  }, [messages, turn, conversationId, withoutProposals]);
}

const styles = StyleSheet.create({
  column: { flex: 1, minHeight: 0, width: '100%', maxWidth: 820, alignSelf: 'center', gap: TOKENS.space[2] },
  head: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2] },
  title: { flex: 1, minWidth: 0 },
  settings: { flexGrow: 0 },
});
