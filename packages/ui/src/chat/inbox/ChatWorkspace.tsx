import { type ComponentProps, type ReactNode, useCallback, useState } from 'react';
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
  /** Both functions are told whether the conversation came through `pairApi`. Keep them between two drawings. */
  renderThreadContext?: (thread: HumanChatThread, isPair: boolean) => ReactNode;
  renderMessageContext?: (message: HumanChatMessage, isPair: boolean) => ReactNode;
  /** Goes up when the user asks for the chats while they are open. A conversation in place of the inbox then closes. */
  askedAgain?: number;
}

interface Chosen {
  id: string;
  isPair: boolean;
}

/**
 * The inbox, and in a wide window the chosen conversation beside it. If the window gets narrower, as when a tablet is
 * turned, the conversation stays, in place of the inbox.
 */
export function ChatWorkspace(props: ChatWorkspaceProps) {
  const { onOpenOrder, renderThreadContext, renderMessageContext, askedAgain, ...inbox } = props;
  const { border } = useTheme();
  const isWide = useIsWide('large');
  const [chosen, setChosen] = useState<Chosen>();
  const [asked, setAsked] = useState(askedAgain);
  if (asked !== askedAgain) {
    setAsked(askedAgain);
    if (!isWide) setChosen(undefined);
  }
  const besideInbox = {
    selectedId: chosen?.id,
    onOpen: (id: string) => setChosen({ id, isPair: false }),
    onOpenMerchantPair: inbox.pairApi ? (id: string) => setChosen({ id, isPair: true }) : inbox.onOpenMerchantPair,
  };
  return (
    <View style={styles.panes}>
      {(isWide || !chosen) && (
        <View style={isWide ? styles.inbox : styles.pane}>
          <ChatInbox {...inbox} {...(isWide && besideInbox)} fill />
        </View>
      )}
      {(isWide || chosen) && (
        <View style={[styles.pane, isWide && [styles.beside, { borderLeftColor: border }]]}>
          {chosen ? (
            <ChosenThread
              key={`${chosen.isPair} ${chosen.id}`}
              {...props}
              {...chosen}
              hideBack={isWide}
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
      )}
    </View>
  );
}

type ChosenThreadProps = ChatWorkspaceProps & Chosen & Pick<ComponentProps<typeof ChatThread>, 'hideBack' | 'onBack'>;

function ChosenThread({ id, isPair, hideBack, onBack, ...workspace }: ChosenThreadProps) {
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
      hideBack={hideBack}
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
  pane: { flex: 1, minWidth: 0 },
  inbox: { width: 380 },
  beside: { borderLeftWidth: 1 },
  empty: { flex: 1, justifyContent: 'center' },
});
