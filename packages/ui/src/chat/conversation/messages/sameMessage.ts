import type { ChatListMessage } from './chatListMessage';

/** Whether two records show the same: callers build theirs afresh whenever the server answers. */
export function sameMessage(one: ChatListMessage, other: ChatListMessage): boolean {
  const keys = Object.keys({ ...one, ...other }) as (keyof ChatListMessage)[];
  return one === other || keys.every((key) => one[key] === other[key]);
}
