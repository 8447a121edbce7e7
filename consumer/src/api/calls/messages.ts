/*
 * Lets the customer find a shop, open a thread with it, read and write messages, and report or
 * appeal. `openMerchantThread` yields the `thread_id` that the calls on a thread need, so it comes
 * first unless the caller already has one. Messages and the state of the chat are read separately.
 */
import type { ChatPhoto, ChatPhotoGate } from '@marevo/ui';
import { orEmpty, path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, getLive, post } from '../call';

// The customer's conversations with shops.

export interface MerchantSearchResult {
  merchant_id: string;
  business_name: string;
  logo_url?: string | null;
  ward_name?: string | null;
  business_description?: string | null;
}

export const searchMerchantsToMessage = (q: string) =>
  orEmpty<MerchantSearchResult>(get(`/consumer/messages/merchants${query({}, { q })}`));

/** What the customer asks about. */
interface MessageSubject {
  productId?: string;
  orderId?: string;
}

/**
 * Only `merchantId` is required; a product or order merely says what the chat is about.
 */
export const openMerchantThread = (chat: MessageSubject & { merchantId: string }) =>
  withRecord(post<{ thread_id: string }>('/consumer/messages/threads', chat));

export interface MerchantChatMessage {
  message_id: string;
  /** Whether the customer wrote it. */
  mine: boolean;
  body: string;
  photos?: ChatPhoto[] | null;
  created_at: string;
  order_id?: string | null;
  product_id?: string | null;
}

/** The oldest message comes first. With `live`, the phone's own copy is never used. */
export const getMerchantThread = async (threadId: string, { live = false } = {}) =>
  orEmpty<MerchantChatMessage>((live ? getLive : get)(path`/consumer/messages/${threadId}`));

/**
 * Belongs to the thread as a whole, which is why it is not part of `MerchantChatMessage`.
 */
export interface MerchantChatState {
  notice?: string | null;
  merchant_blocked_warning?: { text: string } | null;
  photos?: ChatPhotoGate | null;
}

export const getMerchantChatState = async (threadId: string) =>
  get<MerchantChatState>(path`/consumer/messages/${threadId}/state`);

/**
 * Keep one `clientMessageId` for every attempt at the same message. With a new id on a retry, the
 * server would take the second attempt for another message.
 */
interface OutgoingMessage extends MessageSubject {
  text: string;
  /** Made on the phone. The server takes messages with the same id for one. */
  clientMessageId: string;
  photos?: { dataBase64: string }[];
}

/**
 * Renames the fields to the names the server expects, so a new field in `OutgoingMessage` is not
 * sent until it is added here. Photos are left out unless there is at least one: a missing list
 * gives undefined and an empty one gives 0, and spreading either adds no key.
 */
export const sendMerchantMessage = async (threadId: string, message: OutgoingMessage) =>
  post(path`/consumer/messages/${threadId}`, {
    body: message.text,
    client_message_id: message.clientMessageId,
    product_id: message.productId,
    order_id: message.orderId,
    ...(message.photos?.length && { photos: message.photos }),
  });

export const markMerchantThreadRead = async (threadId: string) => post(path`/consumer/messages/${threadId}/read`);

/**
 * The photo is named in the address and only the reason goes in the body.
 */
export const reportMerchantPhoto = async (threadId: string, { photoId, reason }: { photoId: string; reason: string }) =>
  post(path`/consumer/messages/${threadId}/photos/${photoId}/report`, { reason });

/** Reports the shop itself. */
export const reportMerchantMerchant = async (threadId: string) =>
  post(path`/consumer/messages/${threadId}/report-merchant`, {});

/**
 * Whether the customer may write at all.
 * @public
 */
export const getMessagingStatus = () => get('/consumer/messaging/status');

/**
 * Only the statement is required; the type accepts an appeal that names neither an incident nor a
 * restriction.
 */
interface MessagingAppeal {
  incidentId?: string | null;
  restrictionId?: string | null;
  statement: string;
}

export const fileMessagingAppeal = (appeal: MessagingAppeal) => post('/consumer/messaging/appeals', appeal);
