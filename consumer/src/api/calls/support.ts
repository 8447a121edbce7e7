import { orEmpty, path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { HelpCenterContent } from '../../records/account/help';
import { get, post } from '../call';

interface SupportQuestion {
  text: string;
  orderId?: string;
  conversationId?: string;
}

interface SupportAnswer {
  reply?: string | null;
  /** "ESCALATED" and "HUMAN" mean that a person took the question. */
  outcome: string;
}

/** Fails with status 503 if the assistant is unavailable. Then `contactSupport` still works. */
export const askSupport = ({ text, orderId, conversationId }: SupportQuestion) =>
  withRecord(
    post<SupportAnswer>('/consumer/support/ask', {
      text,
      order_id: orderId,
      ...(conversationId && { conversation_id: conversationId }),
    }),
  );

/** Asks a person of support to get in touch. */
export const contactSupport = (request: { orderId?: string; reason: string }) =>
  post('/consumer/support/contact', request);

/** Tries with the same `clientRequestId` open only one conversation. */
export const startSupportConversation = (clientRequestId: string) =>
  withRecord(
    post<{ conversation_id: string }>('/consumer/support/conversations', { client_request_id: clientRequestId }),
  );

export interface SupportConversationRecord {
  /** The oldest message comes first. */
  messages: {
    message_id: string;
    from: 'you' | 'support' | 'assistant' | 'system';
    body: string;
    created_at: string;
  }[];
  case?: { status: string; person_handling: boolean; next_step: string } | null;
}

export const getSupportConversation = async (conversationId: string) =>
  get<SupportConversationRecord>(path`/consumer/support/conversations/${conversationId}`);

/** A question that a person of support looks after. */
export interface SupportCaseRecord extends Pick<SupportConversationRecord, 'messages'> {
  case_id: string;
  order_id?: string | null;
  status: string;
  updated_at: string;
  person_handling: boolean;
  next_step: string;
}

export const listSupportCases = () => orEmpty<SupportCaseRecord>(get('/consumer/support/cases'));

export const getSupportCase = async (caseId: string) => get<SupportCaseRecord>(path`/consumer/support/cases/${caseId}`);

/** Gives a question to a person of support. */
export const openSupportCase = ({ text, orderId }: { text: string; orderId?: string }) =>
  post<{ case_id?: string | null } | null>('/consumer/support/cases', { text, ...(orderId && { order_id: orderId }) });

export const replyToSupportCase = async (caseId: string, text: string) =>
  withRecord(post<SupportCaseRecord>(path`/consumer/support/cases/${caseId}/messages`, { text }));

export const getHelpCenter = () => get<HelpCenterContent>('/consumer/help/faq');

export const searchHelpCenter = (q: string) =>
  get<{ results: string[] }>(`/consumer/help/faq/search${query({}, { q })}`);
