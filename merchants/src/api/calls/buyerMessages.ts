import type { HumanChatThread } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, post } from '../call';

// What a shop and one of its customers write to each other.

interface SentMessage {
  message_id: string;
  body: string;
  created_at: string;
}

interface NewMessage {
  text: string;
  /** The same on each try, so that the server takes the message only once. */
  clientMessageId: string;
  photos?: readonly unknown[];
}

export const sendBuyerMessage = async (threadId: string, { text, clientMessageId, photos = [] }: NewMessage) =>
  withRecord(
    post<SentMessage>(path`/merchants/messages/${threadId}`, {
      body: text,
      client_message_id: clientMessageId,
      ...(photos.length > 0 && { photos }),
    }),
  );

interface BuyerChatState extends Partial<Pick<HumanChatThread, 'notice' | 'photos'>> {
  /** Explains a message that was refused for its content. */
  blocked_message_notice?: string | null;
}

export const getBuyerChatState = async (threadId: string) =>
  get<BuyerChatState>(path`/merchants/messages/${threadId}/state`);

export const reportBuyerPhoto = async (threadId: string, photoId: string, reason: string) =>
  post(path`/merchants/messages/${threadId}/photos/${photoId}/report`, { reason });
