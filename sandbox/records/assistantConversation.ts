import { stateOf } from '../server/World';
import { newId } from './newId';

interface AssistantMessage {
  message_id: string;
  /** "INBOUND" holds the person's words, "OUTBOUND" the assistant's. */
  direction: 'INBOUND' | 'OUTBOUND';
  text: string;
  created_at: string;
  /** What the shopping assistant shows besides words. */
  blocks?: Block[];
}

/** A part of an answer, in the form in which clients read it. */
export interface Block {
  type: string;
  [field: string]: unknown;
}

export interface AssistantConversation {
  id: string;
  /** The member or business that asks. */
  owner: string;
  label: string;
  /** What it is about, such as "ORDER"; null for the general conversation. */
  contextType: string | null;
  contextId?: string;
  readThrough: string;
  /** Oldest first. */
  messages: AssistantMessage[];
}

export const assistantConversationsIn = stateOf<AssistantConversation[]>(() => []);

export function assistantConversation(fields: Partial<AssistantConversation> = {}): AssistantConversation {
  return {
    id: newId('conversation'),
    owner: 'membership',
    label: 'General',
    contextType: null,
    readThrough: '',
    messages: [],
    ...fields,
  };
}

export function assistantMessage(fields: Partial<AssistantMessage>): AssistantMessage {
  return { message_id: newId('message'), direction: 'INBOUND', text: '', created_at: '', ...fields };
}
