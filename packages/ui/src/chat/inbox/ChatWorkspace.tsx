import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '../../states/EmptyState';
import { useIsWide } from '../../surroundings/breakpoints';
import { useTheme } from '../../theme/ThemeProvider';
import type { HumanChatMessage, HumanChatThread } from '../humanChatThread';
import { ChatThread } from '../thread/ChatThread';
import { ChatInbox } from './ChatInbox';
import type { ChatInboxProps } from './chatInboxProps';

interface ChatWorkspaceProps extends ChatInboxProps {
  onOpenOrder?: (thread: HumanChatThread) => void;
  /** Both learn whether the conversation came through `pairApi`. Keep the functions between two drawings. */
  renderThreadContext?: (thread: HumanChatThread, isPair: boolean) => ReactNode;
  renderMessageContext?: (message: HumanChatMessage, isPair: boolean) => ReactNode;
}

interface Chosen {
  id: string;
  isPair: boolean;
}

/** The inbox, and in a wide window the chosen conversation beside it. */
export function ChatWorkspace(props: ChatWorkspaceProps) {
  const { onOpenOrder, renderThreadContext, renderMessageContext, ...inbox } = props;
  const { border } = useTheme();
  const [chosen, setChosen] = useState<Chosen>();
  if (!useIsWide('large')) return <ChatInbox {...inbox} fill />;
  return (
    <View style={styles.panes}>
      <View style={styles.inbox}>
        <ChatInbox
          {...inbox}
          fill
          selectedId={chosen?.id}
          onOpen={(id) => setChosen({ id, isPair: false })}
          onOpenMerchantPair={inbox.pairApi ? (id) => setChosen({ id, isPair: true }) : inbox.onOpenMerchantPair}
        />
      </View>
      <View style={[styles.conversation, { borderLeftColor: border }]}>
        {chosen ? (
          <ChosenThread
            key={`${chosen.isPair} ${chosen.id}`}
            {...props}
            {...chosen}
            onBack={() => setChosen(undefined)}
          />
        ) : (
          <EmptyState
            icon="chats"
            title="Choose a conversation"
            description="Your chats with customers, partners and Marevo Support open here."
            style={styles.empty}
          />
        )}
      </View>
    </View>
  );
}

function ChosenThread({ id, isPair, onBack, ...workspace }: ChatWorkspaceProps & Chosen & { onBack: () => void }) {
  const { api, pairApi, renderThreadContext, renderMessageContext, simple, directStartOnly } = workspace;
  const renderMessage = useCallback(
    (message: HumanChatMessage) => renderMessageContext?.(message, isPair),
    [renderMessageContext, isPair],
  );
  return (
    <ChatThread
      api={(isPair && pairApi) || api}
      threadId={id}
      queryScope={isPair ? 'merchant pair' : undefined}
      hideBack
      onBack={onBack}
      simple={simple && !directStartOnly}
      onOpenOrder={workspace.onOpenOrder}
      renderThreadContext={renderThreadContext && ((thread) => renderThreadContext(thread, isPair))}
      renderMessageContext={renderMessageContext && renderMessage}
    />
  );
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row', minHeight: 0 },
  inbox: { width: 380 },
  conversation: { flex: 1, minWidth: 0, borderLeftWidth: 1 },
  empty: { flex: 1, justifyContent: 'center' },
});
