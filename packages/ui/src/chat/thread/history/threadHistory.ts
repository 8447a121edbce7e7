import type { HumanChatMessage, HumanChatThread } from '../../humanChatThread';
import type { ChatPhoto } from '../../photos/chatPhoto';

/** A thread as far as it has been read. */
export interface ThreadHistory {
  /** The newest answer, with the newest page of messages. */
  thread: HumanChatThread;
  /** The messages before that page, oldest first. */
  older: HumanChatMessage[];
  /** Reads the page before them; null when there is none. */
  olderCursor: string | null;
  /** Raised when the history starts over: a page that was asked for before that no longer fits. */
  epoch: number;
  /** Client ids of own messages that the server had before it gave the newest answer. */
  includes: string[];
}

/**
 * Takes in a newer answer. Messages that it no longer holds are kept: without them, there would be a gap before the
 * newest page.
 */
export function withAnswer(
  before: ThreadHistory | undefined,
  thread: HumanChatThread,
  includes: string[] = [],
): ThreadHistory {
  const answer = { thread, includes };
  const startsOver = before !== undefined && isOtherHistory(before.thread, thread);
  const epoch = (before?.epoch ?? 0) + (startsOver ? 1 : 0);
  if (!before?.thread.messages.length || startsOver) {
    return { ...answer, older: [], olderCursor: cursorBefore(thread), epoch };
  }
  const { older, olderCursor } = before;
  const pushedOut = without(before.thread.messages, [...thread.messages, ...older]);
  return { ...answer, older: pushedOut.length > 0 ? [...older, ...pushedOut] : older, olderCursor, epoch };
}

/** The messages that have come since the answer before. None if the history has started over. */
export function newsSince(before: ThreadHistory | undefined, thread: HumanChatThread): HumanChatMessage[] {
  if (!before || isOtherHistory(before.thread, thread)) return [];
  const newest = timeOf(before.thread.messages.at(-1)?.created_at ?? null);
  return without(thread.messages, messagesOf(before)).filter(({ created_at }) => timeOf(created_at) >= newest);
}

/** Adds the page that was read with the history's cursor; null when it no longer fits. */
export function withOlderPage(
  history: ThreadHistory,
  page: HumanChatThread,
  { epoch }: Pick<ThreadHistory, 'epoch'>,
): ThreadHistory | null {
  const { thread, older } = history;
  if (epoch !== history.epoch || !isSameTime(page.history_after, thread.history_after)) return null;
  return { ...history, older: [...without(page.messages, older), ...older], olderCursor: cursorBefore(page) };
}

/** Starts again from the newest page. */
export const withoutOlder = (history: ThreadHistory): ThreadHistory => ({
  ...history,
  older: [],
  olderCursor: cursorBefore(history.thread),
  epoch: history.epoch + 1,
});

/** A photo with a new link, wherever it stands. */
export function withPhoto(history: ThreadHistory, photo: ChatPhoto): ThreadHistory {
  const renew = (one: ChatPhoto) => (one.photo_id === photo.photo_id && !one.taken_down ? photo : one);
  const renewIn = (messages: HumanChatMessage[]) =>
    messages.map((message) =>
      message.photos?.some((one) => renew(one) !== one) ? { ...message, photos: message.photos.map(renew) } : message,
    );
  const { thread, older } = history;
  return { ...history, older: renewIn(older), thread: { ...thread, messages: renewIn(thread.messages) } };
}

/** Everything that has been read and may be seen, oldest first. */
export function messagesOf({ thread: { messages, history_after }, older }: ThreadHistory): HumanChatMessage[] {
  if (older.length === 0) return messages;
  const start = timeOf(history_after);
  return [...without(older, messages).filter(({ created_at }) => timeOf(created_at) > start), ...messages];
}

const cursorBefore = ({ has_older, older_cursor }: HumanChatThread) => (has_older ? older_cursor : null);

/** Whether the user sees another part of the thread now, or the newest page has moved past everything seen. */
function isOtherHistory(before: HumanChatThread, now: HumanChatThread): boolean {
  if (!isSameTime(before.history_after, now.history_after)) return true;
  return before.messages.length > 0 && without(before.messages, now.messages).length === before.messages.length;
}

const timeOf = (time: string | null) => (time ? Date.parse(time) : Number.NEGATIVE_INFINITY);

const isSameTime = (one: string | null, other: string | null) => timeOf(one) === timeOf(other);

function without(messages: HumanChatMessage[], taken: HumanChatMessage[]): HumanChatMessage[] {
  const ids = new Set(taken.map(({ message_id }) => message_id));
  return messages.filter(({ message_id }) => !ids.has(message_id));
}
