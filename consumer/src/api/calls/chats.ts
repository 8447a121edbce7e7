import { makeHumanChatApi } from '@marevo/ui';
import { orEmpty, query } from '@marevo/ui/client';
import { apiFetch } from '../apiFetch';
import { get } from '../call';

/** One conversation of the customer, of any kind. */
export interface ConsumerChatEntry {
  /** Unique within its kind. */
  id: string;
  kind: 'AI' | 'MERCHANT' | 'SUPPORT' | 'RIDER' | 'FACILITY' | 'C2C' | 'ASSET' | 'PROFESSIONAL';
  title: string;
  /** The latest message. */
  preview: string;
  last_activity_at: string;
  unread_count: number;
  avatar_url?: string | null;
  case_status?: string | null;
  /** A support case that has no conversation. */
  case_only?: boolean;
  /** A chat about a delivery, of whatever kind. */
  ops_thread?: boolean;
  /** The order or refund that a conversation with the assistant is about. */
  context_type?: string | null;
  context_id?: string | null;
  merchant_id?: string | null;
  /** Whether the customer is the buyer or the seller, or the professional or their client. */
  role?: string | null;
  vertical?: string | null;
  profession?: string | null;
  service?: string | null;
  asset_title?: string | null;
  status?: string | null;
}

export const listChats = (search?: string) => orEmpty<ConsumerChatEntry>(get(`/consumer/chats${query({ q: search })}`));

/** The chats with delivery partners and pickup points. */
export const opsChatApi = makeHumanChatApi(apiFetch, '/consumer');
