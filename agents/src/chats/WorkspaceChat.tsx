import { ChatThread, ChatWorkspace, Covered, type HumanChatApi, makeHumanChatApi } from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { request } from '../session/request';
import { MasterAgentChat } from './MasterAgentChat';

interface WorkspaceChatProps {
  /** The beginning of the workspace's paths. */
  base: string;
  commerce: boolean;
  chatToOpen?: string;
  /** Goes up when the agent taps "Chats" while the chats are open already. */
  askedAgain: number;
}

const KINDS = ['SUPPORT', 'AGENT'] as const;
const SUPPORT_TOPICS = [
  { label: 'Order problem', icon: 'package' },
  { label: 'Money problem', icon: 'wallet' },
  { label: 'Account problem', icon: 'profile' },
  { label: 'App problem', icon: 'support' },
] as const;

/** An agent's chats with the support and the agent network. */
export function WorkspaceChat({ base, commerce, chatToOpen, askedAgain }: WorkspaceChatProps) {
  const [thread, setThread] = useState(chatToOpen);
  const [asked, setAsked] = useState(askedAgain);
  if (asked !== askedAgain) {
    setAsked(askedAgain);
    setThread(undefined);
  }
  // The list of chats is not read yet behind a chat that another screen has opened.
  const [hasInbox, setHasInbox] = useState(!thread);
  if (!thread && !hasInbox) setHasInbox(true);
  const api = workspaceChats(base);
  // A late answer must not lead the agent out of the conversation that is open by then.
  const open = (id: string) => setThread((opened) => opened ?? id);
  return (
    <View style={styles.fill}>
      {hasInbox && (
        <Covered fill isCovered={thread !== undefined}>
          <ChatWorkspace
            api={api}
            queryKey={['agent-chat', base]}
            title="Chats"
            simple
            directStart
            kinds={KINDS}
            supportTopics={SUPPORT_TOPICS}
            commerceShortcuts={commerce && <MasterAgentChat base={base} onOpen={open} />}
            onOpen={open}
            askedAgain={askedAgain}
          />
        </Covered>
      )}
      {thread && <ChatThread api={api} threadId={thread} onBack={() => setThread(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 } });

/** The chats of the workspace whose paths begin with `base`. They remember unsent messages. */
const workspaceChats = perSignIn(
  // Agents have no desk to write to.
  (base): HumanChatApi => ({ ...makeHumanChatApi(request, base), openDesk: undefined }),
);
