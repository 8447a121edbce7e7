import { ChatThread, ChatWorkspace, type HumanChatApi, makeHumanChatApi } from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import { useState } from 'react';
import { request } from '../session/request';
import { MasterAgentChat } from './MasterAgentChat';

interface WorkspaceChatProps {
  /** The beginning of the workspace's paths. */
  base: string;
  commerce: boolean;
  chatToOpen?: string;
}

const KINDS = ['SUPPORT', 'AGENT'] as const;
const SUPPORT_TOPICS = [
  { label: 'Order problem', icon: 'package' },
  { label: 'Money problem', icon: 'wallet' },
  { label: 'Account problem', icon: 'profile' },
  { label: 'App problem', icon: 'support' },
] as const;

/** An agent's chats with the support and the agent network. */
export function WorkspaceChat({ base, commerce, chatToOpen }: WorkspaceChatProps) {
  const [thread, setThread] = useState(chatToOpen);
  const api = workspaceChats(base);
  if (thread) return <ChatThread api={api} threadId={thread} onBack={() => setThread(undefined)} />;
  return (
    <ChatWorkspace
      api={api}
      queryKey={['agent-chat', base]}
      title="Chats"
      simple
      directStart
      kinds={KINDS}
      supportTopics={SUPPORT_TOPICS}
      commerceShortcuts={commerce && <MasterAgentChat base={base} onOpen={setThread} />}
      onOpen={setThread}
    />
  );
}

/** The chats of a workspace, by the beginning of its paths. They remember unsent messages. */
const workspaceChats = perSignIn(
  // Agents have no desk to write to.
  (base): HumanChatApi => ({ ...makeHumanChatApi(request, base), openDesk: undefined }),
);
