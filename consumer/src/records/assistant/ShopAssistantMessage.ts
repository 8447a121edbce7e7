/** A part of an answer, such as product cards. Only its type is sure: read the rest with `blockFields`. */
export interface ShopAssistantBlock {
  type: string;
  [field: string]: unknown;
}

export interface ShopAssistantMessage {
  message_id: string;
  /** "INBOUND": the customer's own words. */
  direction: string;
  text?: string | null;
  blocks?: ShopAssistantBlock[] | null;
  sent_at?: string;
}

/** What a customer chose on a message, sent in place of words. */
export interface ShopAssistantAction {
  type: string;
  [field: string]: unknown;
}

export interface ShopAssistantPage {
  conversation_id: string;
  /** The newest first. */
  messages: ShopAssistantMessage[];
  /** Leads to the next older page. */
  next_before?: string | null;
}
