import { memo } from 'react';
import { Badge } from '../../controls/cards/Badge';
import type { AssistantThreadEntry } from '../assistantApi';
import type { ChatInboxEntry } from '../chatInboxEntry';
import { CHAT_AVATAR_KIND } from '../chatKind';
import { caseLabel, chatLabel, shortOrderNumber } from '../chatLabels';
import { Avatar } from '../conversation/Avatar';
import { ConversationRow } from '../conversation/ConversationRow';
import type { HumanChatApi } from '../humanChatApi';
import { useIsWaiting } from '../thread/unsent/useUnsentChat';

interface Shared {
  /** The text of `formatChatTime`. */
  time: string;
  simple: boolean;
}

interface PersonItemProps extends Shared {
  /** The calls for this conversation. */
  api: HumanChatApi;
  entry: ChatInboxEntry;
  selected: boolean;
  onOpen: (threadId: string) => void;
}

/** Memoised, as is `AssistantItem`, so that a read without news draws no row again. */
export const PersonItem = memo(function PersonItem({ api, entry, time, simple, selected, onOpen }: PersonItemProps) {
  const { kind, thread_kind: threadKind, title, unread_count: unread, order_id, case_status } = entry;
  const isWaiting = useIsWaiting(api, entry.id);
  return (
    <ConversationRow
      title={title}
      preview={entry.preview}
      time={time}
      unreadCount={unread}
      selected={selected}
      avatar={
        <Avatar name={title} kind={CHAT_AVATAR_KIND[kind]} imageUrl={entry.avatar_url} size={avatarSize(simple)} />
      }
      tags={
        <>
          {isWaiting && <Badge tone="warning">Not sent yet</Badge>}
          <Badge>{chatLabel({ kind, threadKind, simple })}</Badge>
          {order_id && <Badge icon="package">{`Order ${shortOrderNumber(order_id)}`}</Badge>}
          {case_status && <Badge tone="info">{caseLabel(case_status)}</Badge>}
          {entry.access === 'READ_ONLY' && <Badge icon="lock">Read-only</Badge>}
        </>
      }
      accessibilityLabel={`Open conversation with ${title}, ${chatLabel({ kind, threadKind, simple: false })}${unreadPart(unread)}${isWaiting ? ', not sent yet' : ''}`}
      onPress={() => onOpen(entry.id)}
    />
  );
});

interface AssistantItemProps extends Shared {
  entry: AssistantThreadEntry;
  onOpen?: (entry: AssistantThreadEntry) => void;
}

export const AssistantItem = memo(function AssistantItem({ entry, time, simple, onOpen }: AssistantItemProps) {
  const { label, preview, unread_count: unread } = entry;
  return (
    <ConversationRow
      title={label}
      preview={preview}
      time={time}
      unreadCount={unread}
      avatar={<Avatar name={label} kind="assistant" size={avatarSize(simple)} />}
      tags={<Badge>AI</Badge>}
      accessibilityLabel={`Open Marevo AI conversation: ${label}${unreadPart(unread)}`}
      onPress={() => onOpen?.(entry)}
    />
  );
});

const avatarSize = (simple: boolean) => (simple ? 56 : 44);

const unreadPart = (count: number) => (count > 0 ? `, ${count} unread` : '');
