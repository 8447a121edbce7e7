import { ask } from '../call';

/** What the guided conversation about buying and selling answers. */
export interface AiCommerceReply {
  /** The conversation to go on with. */
  context_id: string;
  reply?: string | null;
  results?: AiCommerceItem[] | null;
  comparison?: { new?: AiCommerceItem[] | null; used?: AiCommerceItem[] | null } | null;
  questions?: { label: string }[] | null;
  /** A draft of a listing that the assistant has begun for the customer. */
  draft?: { listing_id: string } | null;
  actions?: AiCommerceAction[] | null;
}

export interface AiCommerceItem {
  /** "USED" for what a person sells, anything else for a business's new product. */
  model: string;
  id: string;
  title: string;
  price?: number | string | null;
  condition: string;
  seller?: { name?: string | null } | null;
}

export interface AiCommerceAction {
  label: string;
  /** The text that a tap on this action sends as a message. */
  say?: string | null;
  /** What a tap on this action opens: "camera", "gallery", "/selling/start" or "/selling/pudo". */
  open?: string | null;
}

/** The conversation itself buys and sells nothing, so a lost answer can simply be asked for again. */
const say = (path: string, body: object) => ask<AiCommerceReply>(path, body);

export const sendAiMessage = (text: string, contextId?: string) =>
  say('/consumer/ai/commerce', { contextId, text, sellerFlow: 'GUIDED' });

/** The photo is in base64. */
export const sendAiPhoto = (file: string, contextId?: string) =>
  say('/consumer/ai/commerce/photo', { contextId, file });
