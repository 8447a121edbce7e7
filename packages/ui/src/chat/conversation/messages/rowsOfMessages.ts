import { formatChatDay, isSameDay } from '../chatTimes';
import type { ChatListMessage } from './chatListMessage';

const RUN_MS = 5 * 60_000;

export interface DayRow {
  key: string;
  day: string;
}

export interface MessageRow {
  key: string;
  message: ChatListMessage;
  /** Continues the run of the message before it. */
  tight: boolean;
  /** The next message continues its run. */
  continued: boolean;
}

/** The rows of a chat, newest first: messages of one side sent shortly after each other make a run. */
export function rowsOfMessages(messages: readonly ChatListMessage[], now = new Date()): (DayRow | MessageRow)[] {
  const rows: (DayRow | MessageRow)[] = [];
  let previous: { row: MessageRow; date: Date } | undefined;
  for (const message of messages) {
    const { id, createdAt } = message;
    const date = new Date(createdAt);
    const hasTime = createdAt !== '';
    const newDay = !previous || (hasTime && !isSameDay(date, previous.date));
    const tight =
      !newDay &&
      previous?.row.message.author === message.author &&
      message.author !== 'system' &&
      !message.context &&
      (!hasTime || date.getTime() - previous.date.getTime() < RUN_MS);

    const day = newDay && formatChatDay(createdAt, now);
    if (day) rows.push({ key: `day-${createdAt}-${id}`, day });
    if (previous) previous.row.continued = tight;
    const row = { key: id, message, tight, continued: false };
    rows.push(row);
    previous = { row, date };
  }
  return rows.reverse();
}
