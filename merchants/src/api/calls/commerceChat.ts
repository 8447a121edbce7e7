import { formQuery, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { CommerceRecord } from '../../records/CommerceRecord';
import { getLive, post } from '../call';

interface OpenedChat {
  thread_id: string;
}

// The server takes a repeated `clientRequestId` for the same request.

const openSupport = (about: object) => withRecord(post<OpenedChat>('/merchants/chat/support', about));

/** @public */
export const openOrderSupport = (orderId: string, clientRequestId: string) =>
  openSupport({ subject: 'Order help', orderId, clientRequestId });

export const openCommerceSupport = (commerce: CommerceRecord, clientRequestId: string) =>
  openSupport({ subject: 'Commercial help', commerce, clientRequestId });

/** Opens the chat with the other business of the order. */
export const openWholesaleOrderChat = (purchaseOrderId: string) =>
  withRecord(post<OpenedChat>('/merchants/chat/wholesale-order', { purchaseOrderId }));

const ofCustomer = (threadId: string, fields: Record<string, string | number | undefined>) =>
  getLive(path`/merchants/messages/${threadId}` + formQuery(fields));

/**
 * What the customer of a chat has bought.
 * @public
 */
export const chatPurchases = async (threadId: string, before?: string) =>
  ofCustomer(threadId, { purchases: 1, before });

/** @public */
export const searchCustomerChat = async (threadId: string, search: string, before?: string) =>
  ofCustomer(threadId, { paged: 1, context: 1, limit: 30, search, before });

/**
 * The messages around one that a search has found.
 * @public
 */
export const customerChatAtMessage = async (threadId: string, atMessage: string) =>
  ofCustomer(threadId, { paged: 1, context: 1, limit: 20, atMessage });
