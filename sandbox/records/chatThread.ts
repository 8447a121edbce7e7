import { stateOf } from '../server/World';
import { newId } from './newId';

export type PartyKind =
  'CUSTOMER' | 'MERCHANT' | 'RIDER' | 'FACILITY' | 'SUPPORT' | 'AGENT' | 'ASSET_SELLER' | 'PROFESSIONAL';

/** Who talks: a person, a business or a desk, by its id. */
export interface ChatParty {
  id: string;
  name: string;
  kind: PartyKind;
}

export interface ChatMember extends ChatParty {
  /** The creation time of the newest message that this member has read. */
  readThrough: string;
  /** Set by "Delete for me": the member sees only what was written later. */
  historyAfter: string | null;
}

export interface ChatPhoto {
  photo_id: string;
  url?: string;
  taken_down: boolean;
}

export interface ChatMessage {
  id: string;
  /** The member who wrote it. */
  from: string;
  body: string;
  /** Different for each message of a thread. A message with a future time is hidden until then. */
  createdAt: string;
  photos: ChatPhoto[];
  /** The order or product that it is about. */
  orderId?: string;
  productId?: string;
}

export interface ChatThread {
  id: string;
  /** What it is about, such as "SUPPORT", "AGENT_NETWORK" or "ORDER". */
  kind: string;
  members: [ChatMember, ChatMember];
  createdAt: string;
  subject: string | null;
  order: { id: string; number: string } | null;
  supportStatus: string | null;
  /** Why nobody can write any more; null while the chat is open. */
  closedNote: string | null;
  /** Why photos are refused; null while they are welcome. */
  photosLocked: string | null;
  /** Messages with phone numbers or e-mail addresses are refused. */
  guarded: boolean;
  /** Oldest first. */
  messages: ChatMessage[];
}

export const chatThreadsIn = stateOf<ChatThread[]>(() => []);

export function chatMember(party: ChatParty, fields: Partial<ChatMember> = {}): ChatMember {
  return { ...party, readThrough: '', historyAfter: null, ...fields };
}

export function chatThread(fields: Pick<ChatThread, 'members'> & Partial<ChatThread>): ChatThread {
  return {
    id: newId('thread'),
    kind: 'SUPPORT',
    createdAt: new Date().toISOString(),
    subject: null,
    order: null,
    supportStatus: null,
    closedNote: null,
    photosLocked: null,
    guarded: false,
    messages: [],
    ...fields,
  };
}

export function chatMessage(fields: Partial<ChatMessage> = {}): ChatMessage {
  return {
    id: newId('message'),
    from: 'support',
    body: '',
    createdAt: new Date().toISOString(),
    photos: [],
    ...fields,
  };
}
