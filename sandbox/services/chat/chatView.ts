/*
 * Shapes threads and messages for one reader: as a row in the inbox, as a search result and as a
 * page of the conversation. Each starts from the messages visible to that reader, so deleted
 * history and messages dated in the future stay out of previews, counts and searches. What counts
 * as read comes from readThrough, asked for the reader to count unread messages and for the
 * counterpart to mark the reader's own as read.
 */
import type { ChatMessage, ChatThread } from '../../records/chatThread';
import type { World } from '../../server/World';
import { pageOf } from '../pageOf';
import { type ChatSides, readThrough, visibleMessages } from './chatSides';

const PAGE = 100;

const access = ({ closedNote }: ChatThread) => (closedNote ? 'READ_ONLY' : 'OPEN');

/** The thread's row in the inbox; none while it is deleted for this member. */
export function inboxEntry(world: World, thread: ChatThread, { self, other }: ChatSides) {
  const messages = visibleMessages(world, thread, self);
  const newest = messages.at(-1);
  // An empty thread is hidden only if the member has deleted it. A new one without messages keeps
  // its row, with the thread's own time as its last activity.
  if (!newest && self.historyAfter) return undefined;
  // Writing counts as reading: if the reader wrote at 10:05, a message of the counterpart from
  // 10:03 is not unread, even when the stored mark says 10:00.
  const read = readThrough(messages, self);
  return {
    id: thread.id,
    source: 'CHAT',
    kind: other.kind,
    thread_kind: thread.kind,
    title: other.name,
    preview: newest?.body || (newest ? 'Photo' : ''),
    last_activity_at: newest?.createdAt ?? thread.createdAt,
    unread_count: messages.filter(({ from, createdAt }) => from === other.id && createdAt > read).length,
    avatar_url: null,
    order_id: thread.order?.id ?? null,
    case_status: thread.supportStatus,
    access: access(thread),
  };
}

/** The search looks at names, messages and order numbers. */
export function matchesSearch(world: World, thread: ChatThread, { sides, text }: { sides: ChatSides; text: string }) {
  const wanted = text.toLowerCase();
  const { order, subject } = thread;
  const texts = [sides.other.name, order?.number ?? '', subject ?? ''];
  return [...texts, ...visibleMessages(world, thread, sides.self).map(({ body }) => body)].some((one) =>
    one.toLowerCase().includes(wanted),
  );
}

/**
 * Only the reader's own messages can be READ, namely those up to the counterpart's mark. A message
 * of the counterpart says SENT even if the reader has seen it.
 */
export function messageView(message: ChatMessage, reader: string, readByOther: string) {
  const { id, from, body, createdAt, photos, orderId, productId } = message;
  return {
    message_id: id,
    body,
    created_at: createdAt,
    mine: from === reader,
    status: from === reader && createdAt <= readByOther ? 'READ' : 'SENT',
    photos,
    order_id: orderId ?? null,
    product_id: productId ?? null,
    order_context: null,
    product_context: null,
  };
}

/** The newest page of messages, or the one before the cursor. */
export function threadView(world: World, thread: ChatThread, { self, other, before }: ChatSides & { before?: string }) {
  const messages = visibleMessages(world, thread, self);
  // Paging runs from the newest message back, and the page is turned round again for the answer.
  // Since reverse works in place, it gets a copy: readThrough below needs the messages oldest
  // first.
  const { page, next } = pageOf([...messages].reverse(), { after: before, size: PAGE, key: ({ id }) => id });
  const readByOther = readThrough(messages, other);
  return {
    thread_id: thread.id,
    kind: thread.kind,
    counterpart: other.name,
    counterpart_type: other.kind,
    counterpart_avatar_url: null,
    order_id: thread.order?.id ?? null,
    product_context: null,
    order_context: null,
    parcel_context: thread.order && { order_number: thread.order.number },
    subject: thread.subject,
    support_status: thread.supportStatus,
    access: access(thread),
    access_note: thread.closedNote,
    notice: thread.guarded ? 'Keep phone numbers, e-mail addresses and payments inside Marevo.' : null,
    blocked_notice: 'Messages must follow the messaging rules of Marevo.',
    photos: { allowed: !thread.photosLocked, locked_reason: thread.photosLocked ?? undefined },
    messages: page.reverse().map((message) => messageView(message, self.id, readByOther)),
    has_older: next !== undefined,
    older_cursor: next ?? null,
    history_after: self.historyAfter,
  };
}
