/*
 * Adapts the endpoints for messages between a shop and its customers to the chat interface that
 * the shared screens use. Reading a thread joins two answers, the messages and the chat state,
 * into one thread object. Sending, marking as read and refreshing photos go to paths that carry
 * the thread id, while the inbox is handed in by the caller.
 */
import type { ChatPhoto, HumanChatApi, HumanChatThread } from '@marevo/ui';
import { formQuery, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { apiFetch, apiFetchLive } from '../api/apiFetch';
import { get } from '../api/call';
import { getBuyerChatState, reportBuyerPhoto, sendBuyerMessage } from '../api/calls/buyerMessages';
import { merchantQuickReplies } from './quickReplies';
import { savedReplies } from './savedReplies';

/** One page of what a shop and a customer wrote. */
interface CustomerMessages
  extends Pick<
    HumanChatThread,
    'product_context' | 'order_context' | 'counterpart_avatar_url' | 'messages' | 'has_older' | 'older_cursor'
  > {
  /**
   * Becomes the order of the thread when can_view_purchases is left out.
   */
  order_id?: string | null;
  /** Left out by a server that doesn't keep purchases apart from the chat. */
  can_view_purchases?: boolean;
}

const PAGE = 100;

/** The conversations of a shop with its customers, which have paths of their own. */
export const customerPairApi = (inbox: HumanChatApi['inbox']): HumanChatApi => ({
  inbox,
  thread: async (threadId, { before } = {}) => {
    const page = formQuery({ paged: 1, limit: PAGE, context: 1, before });
    // The two requests run side by side, and if one fails the whole read fails, so a thread
    // without its state is never returned.
    const [answer, state] = await Promise.all([
      get<CustomerMessages>(path`/merchants/messages/${threadId}` + page),
      getBuyerChatState(threadId),
    ]);
    return customerThread(threadId, answer, state);
  },
  send: async (threadId, text, clientMessageId, photos = []) => {
    // A failed call throws here, so a message is marked SENT below after the server has answered.
    const { message_id, body, created_at } = await sendBuyerMessage(threadId, { text, clientMessageId, photos });
    return { message_id, body, created_at, mine: true, status: 'SENT' };
  },
  read: async (threadId, through) =>
    apiFetch(path`/merchants/messages/${threadId}/read`, { method: 'POST', body: through ? { through } : undefined }),
  refreshPhoto: async (threadId, photoId) =>
    withRecord(
      apiFetchLive<ChatPhoto>(path`/merchants/messages/${threadId}/photos/${photoId}/refresh`, { method: 'POST' }),
    ),
  reportPhoto: reportBuyerPhoto,
  quickReplies: merchantQuickReplies,
  replyTemplates: savedReplies,
});

/**
 * Fields set after the spread win over those of the answer. With order_id o1 and o2 in the order
 * context, the thread gets o1 if can_view_purchases is absent. If the flag is there, true or
 * false, it gets o2, or null without a context.
 */
function customerThread(
  threadId: string,
  { order_id = null, ...answer }: CustomerMessages,
  { notice = null, photos = null, blocked_message_notice = null }: Awaited<ReturnType<typeof getBuyerChatState>>,
): HumanChatThread {
  const { can_view_purchases, order_context } = answer;
  return {
    ...answer,
    thread_id: threadId,
    kind: 'CUSTOMER_MERCHANT',
    // Shops do not learn the names of their customers here.
    counterpart: `Customer · ${threadId.slice(-5).toUpperCase()}`,
    counterpart_type: 'CUSTOMER',
    order_id: can_view_purchases === undefined ? order_id : ((order_context?.order_id as string | undefined) ?? null),
    parcel_context: null,
    subject: null,
    support_status: null,
    access: 'OPEN',
    access_note: null,
    notice,
    photos,
    blocked_notice: blocked_message_notice,
    history_after: null,
  };
}
