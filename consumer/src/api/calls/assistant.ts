import { cachedRead, enqueueOfflineAction, isOnline, NetworkUnavailableError, readCache } from '@marevo/ui';
import { formQuery, orEmpty, path, query } from '@marevo/ui/client';
import { harmless, requestKey, withRecord } from '@marevo/ui/writes';
import type {
  ShopAssistantAction,
  ShopAssistantMessage,
  ShopAssistantPage,
} from '../../records/assistant/ShopAssistantMessage';
import { ask, get, post } from '../call';

/** What a conversation is about. */
export interface ConversationContext {
  type: 'ORDER' | 'REFUND';
  id: string;
}

interface AssistantTurn {
  /** Made on the phone. If a turn is sent again, it keeps its id. */
  clientMessageId: string;
  text?: string;
  /** What the customer tapped on a message instead of writing. */
  action?: ShopAssistantAction;
  missionId?: string;
  context?: ConversationContext | null;
  conversationId?: string;
}

export const assistantTurn = (turn: AssistantTurn) =>
  withRecord(
    post<{ messages: ShopAssistantMessage[] }>('/consumer/assistant/turn', {
      client_message_id: turn.clientMessageId,
      text: turn.text,
      action: turn.action,
      mission_id: turn.missionId,
      context: turn.context,
      conversation_id: turn.conversationId,
    }),
  );

interface PageChoice {
  conversationId?: string;
  limit?: number;
  before?: string;
}

/** The phone keeps only the newest page, for times without a network. */
export function getAssistantThread({ conversationId, limit, before }: PageChoice = {}): Promise<ShopAssistantPage> {
  const choice = formQuery({ conversation_id: conversationId, limit, before });
  const read = () => get<ShopAssistantPage>(`/consumer/assistant/thread${choice}`);
  return before ? read() : cachedRead(`thread:${conversationId || 'general'}`, read);
}

export const getAssistantFeed = () => get('/consumer/assistant/feed');

export interface AssistantThreadEntry {
  conversation_id: string;
  label: string;
  preview?: string | null;
  context_type?: string | null;
  context_id?: string | null;
}

const KEPT_THREADS = 'threads';

/** Without a network, this searches the conversations that the phone has kept. */
export async function listAssistantThreads(search?: string): Promise<AssistantThreadEntry[]> {
  const read = () => orEmpty<AssistantThreadEntry>(get(`/consumer/assistant/threads${query({ q: search })}`));
  if (!search) return cachedRead(KEPT_THREADS, read);
  try {
    return await read();
  } catch (error) {
    if (!(error instanceof NetworkUnavailableError)) throw error;
    const kept = await readCache<AssistantThreadEntry[]>(KEPT_THREADS);
    if (!kept) throw error;
    const words = search.toLowerCase();
    return kept.data.filter(({ label, preview }) => `${label} ${preview ?? ''}`.toLowerCase().includes(words));
  }
}

/** Tries with the same `clientRequestId` open only one conversation. */
export const startAssistantThread = (clientRequestId: string) =>
  withRecord(post<{ conversation_id: string }>('/consumer/assistant/threads', { client_request_id: clientRequestId }));

export const openContextThread = (context: ConversationContext) =>
  harmless(
    withRecord(post<{ conversation_id: string; label: string }>('/consumer/assistant/threads/context', context)),
  );

/** Without a network, this is sent later. */
export async function markAssistantThreadRead(conversationId: string): Promise<unknown> {
  if (isOnline()) return post(path`/consumer/assistant/threads/${conversationId}/read`);
  await enqueueOfflineAction({ kind: 'MARK_READ', conversationId });
  return { conversation_id: conversationId, read_at: new Date().toISOString() };
}

interface ShoppingPhoto {
  image_base64: string;
  media_type: string;
}

interface PhotoSearchReply {
  follow_ups: { label: string; action: ShopAssistantAction }[];
  description: { query: string };
}

/** Searches for the goods in the photo, as a turn of the conversation. */
export const visualSearch = (photo: ShoppingPhoto & { mission_id?: string }) =>
  withRecord(
    post<PhotoSearchReply>('/consumer/assistant/visual-search', { client_message_id: requestKey('vs-'), ...photo }),
  );

/** Only names what the photo shows, and searches for nothing. */
export const identifyShoppingPhoto = (photo: ShoppingPhoto) =>
  ask<Pick<PhotoSearchReply, 'description'>>('/consumer/assistant/visual-search', { ...photo, identify_only: true });
