import { path, query } from '@marevo/ui/client';
import { getLive, post, remove } from '../call';

/** What a buyer and a seller write to each other about a thing. */
export interface UsedChatThread {
  you_are?: 'BUYER' | 'SELLER';
  other_party?: { name?: string | null } | null;
  listing?: {
    listing_id: string;
    title?: string | null;
    price?: number | null;
    photo?: string | null;
    state?: string;
    category_id?: string | null;
  } | null;
  can_send?: boolean;
  blocked_by_you?: boolean;
  messages?: UsedChatMessage[] | null;
  /** The cursor for the messages before these. */
  next_before?: string | null;
}

export interface UsedChatMessage {
  message_id: string;
  text: string;
  mine: boolean;
}

/** The newest messages, or the ones before the given cursor. */
export const getUsedChat = async (threadId: string, before?: string) =>
  getLive<UsedChatThread>(path`/consumer/c2c/chats/${threadId}` + query({ before }));

/** `clientMessageId` stays the same on each try of a text, so that it arrives only once. */
export const sendUsedMessage = async (threadId: string, message: { text: string; clientMessageId: string }) =>
  post(path`/consumer/c2c/chats/${threadId}/messages`, message);

/** Stops messages with the other person of a conversation, about all things. */
export const blockPerson = (threadId: string) => post('/consumer/c2c/blocks', { threadId });

export const unblockPerson = async (threadId: string) => remove(path`/consumer/c2c/blocks/${threadId}`);
