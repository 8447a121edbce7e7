/*
 * Draws one conversation of the list as a row with its title, preview, time, unread count and
 * badges. The label from `chatEntryLabel` serves both as a badge and as part of the spoken label,
 * so the two can't drift apart. A press hands the whole entry back to the parent.
 */
import { Avatar, Badge, ConversationRow, formatChatTime } from '@marevo/ui';
import { memo } from 'react';
import type { ConsumerChatEntry } from '../../api/calls/chats';
import { caseStatusText } from '../../texts/supportTexts';
import { CONSUMER_CHAT_AVATAR_KIND, chatEntryLabel } from './chatEntry';

interface ChatEntryRowProps {
  entry: ConsumerChatEntry;
  onOpen: (entry: ConsumerChatEntry) => void;
}

/**
 * Memoised, so a row renders again only when `entry` or `onOpen` changes identity. The parent must
 * therefore pass a stable `onOpen`.
 */
export const ChatEntryRow = memo(function ChatEntryRow({ entry, onOpen }: ChatEntryRowProps) {
  const { title, kind, unread_count: unread, case_status: status } = entry;
  const label = chatEntryLabel(entry);
  return (
    <ConversationRow
      title={title}
      preview={entry.preview}
      time={formatChatTime(entry.last_activity_at)}
      unreadCount={unread}
      avatar={<Avatar name={title} kind={CONSUMER_CHAT_AVATAR_KIND[kind]} imageUrl={entry.avatar_url} />}
      tags={
        <>
          <Badge>{label}</Badge>
          {status && <Badge tone={caseTone(status)}>{caseStatusText(status)}</Badge>}
        </>
      }
      accessibilityLabel={`Open chat: ${title}, ${label}${unread > 0 ? `, ${unread} unread` : ''}`}
      onPress={() => onOpen(entry)}
    />
  );
});

/**
 * Unlisted statuses, such as OPEN, get the neutral tone.
 */
function caseTone(status: string) {
  if (status === 'RESOLVED') return 'success';
  return status === 'ESCALATED' ? 'warning' : 'neutral';
}
