import type { ReactNode } from 'react';
import type { IconName } from '../../controls/icons/iconNames';
import type { AssistantThreadEntry } from '../assistantApi';
import type { ChatKind } from '../chatKind';
import type { HumanChatApi } from '../humanChatApi';

/** Conversations with Marevo AI that stand among those with people. */
export interface ChatInboxAssistant {
  threads(search?: string): Promise<AssistantThreadEntry[]>;
  /** Used in place of `threads` if given. */
  threadPage?(
    search: string | undefined,
    cursor: string | undefined,
    options: { unreadOnly: boolean },
  ): Promise<{ entries: AssistantThreadEntry[]; next_cursor?: string | null }>;
  onOpen: (entry: AssistantThreadEntry) => void;
  onNew: () => void;
}

/** What the user may need help with. */
export interface SupportTopic {
  label: string;
  icon: IconName;
  /** What Marevo Support reads in place of the label. */
  subject?: string;
}

export interface ChatInboxProps {
  /** The inbox offers support, the desk and further pages only if this has the calls for them. */
  api: HumanChatApi;
  /** For the conversations between a customer and a merchant. */
  pairApi?: HumanChatApi;
  /** Begins the cache key of all that this inbox reads. */
  queryKey: readonly unknown[];
  /** Whose conversations have a tab of their own. */
  kinds: readonly ChatKind[];
  onOpen: (threadId: string) => void;
  /** Opens a conversation between a customer and a merchant in its own way. */
  onOpenMerchantPair?: (threadId: string) => void;
  title?: string;
  selectedId?: string;
  assistant?: ChatInboxAssistant;
  /** Settings that a bell in the head shows. */
  alerts?: ReactNode;
  /** Fills its space and scrolls by itself. */
  fill?: boolean;
  /** In plain words, larger, and with a tab for what is new. */
  simple?: boolean;
  /** Always offers Marevo AI among the buttons, and names them by what they do. */
  directStart?: boolean;
  /** As `directStart`, but the buttons keep their names, and a thread beside the inbox is not simple. */
  directStartOnly?: boolean;
  supportTopics?: readonly SupportTopic[];
  /** Stand under the buttons that start a chat. */
  commerceShortcuts?: ReactNode;
  restaurant?: boolean;
  /** Asks a restaurant at once what it needs help with. */
  requestSupport?: boolean;
  onSupportShown?: () => void;
}
