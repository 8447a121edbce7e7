/** A part of an answer, such as product cards. Only its type is sure: read the rest with `blockFields`. */
export interface ShopAssistantBlock {
  type: string;
  [field: string]: unknown;
}

export interface ShopAssistantMessage {
  message_id: string;
  /** "INBOUND" for the customer's own words. */
  direction: string;
  text?: string | null;
  blocks?: ShopAssistantBlock[] | null;
  sent_at?: string;
}

/** What the customer tapped on a message, which is sent instead of words. */
export interface ShopAssistantAction {
  type: string;
  [field: string]: unknown;
}

export interface ShopAssistantPage {
  conversation_id: string;
  /** The newest message comes first. */
  messages: ShopAssistantMessage[];
  /** The cursor for the page before this one. */
  next_before?: string | null;
}
