import { numberOf, recordsOf, textOf } from '../../records/assistant/blockFields';
import type { ShopAssistantBlock, ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';

// What a conversation says of its own state. All lists of messages are newest first.

type Messages = readonly ShopAssistantMessage[];

const blocksOf = (message: ShopAssistantMessage | undefined, type: string) =>
  (recordsOf(message?.blocks) as ShopAssistantBlock[]).filter((block) => block.type === type);

const LIVE_TYPES = ['cart_summary', 'checkout_prompt', 'cancel_proposal', 'basket_plan'];

/** What can be acted on: the newest block of such a type, and the newest brief of each mission. */
export function liveKeys(messages: Messages): ReadonlySet<string> {
  const newest = new Map<string, string>();
  for (const message of messages) {
    for (const [index, block] of (message.blocks ?? []).entries()) {
      const subject = block?.type === 'brief' ? `brief ${textOf(block.mission_id)}` : block?.type;
      const mayAct = block?.type === 'brief' || LIVE_TYPES.includes(subject);
      if (mayAct && !newest.has(subject)) newest.set(subject, blockKey(message, index));
    }
  }
  return new Set(newest.values());
}

export const blockKey = ({ message_id }: ShopAssistantMessage, index: number): string => `${message_id}:${index}`;

/** Whether an answer is only the last part of the one before it, such as the shopping list with another quantity. */
export function renewsPart({ text, blocks }: ShopAssistantMessage, before: ShopAssistantMessage): boolean {
  const type = blocks?.[0]?.type;
  return !text && blocks?.length === 1 && LIVE_TYPES.includes(type ?? '') && before.blocks?.at(-1)?.type === type;
}

/** What the customer shops for at the moment. */
export function activeMissionId(messages: Messages): string | undefined {
  for (const message of messages) {
    const ids = blocksOf(message, 'brief').flatMap(({ mission_id }) => textOf(mission_id) || []);
    if (ids.length > 0) return ids.at(-1);
  }
  return undefined;
}

/** How many goods the customer was shown last. Undefined if there was no search. */
export function resultCount(messages: Messages): number | undefined {
  for (const message of messages) {
    const [found] = blocksOf(message, 'product_cards');
    if (found)
      return numberOf((found.funnel as { listings?: unknown } | null)?.listings) ?? recordsOf(found.cards).length;
  }
  return undefined;
}

const REFINED_PRESENTATIONS = ['SHOP', 'BUILD', 'MOTORS', 'HEALTH', 'FARM'];

/** The marketplace of the goods on screen, if a search can be narrowed to it. */
export function presentationToRefine(messages: Messages): string | undefined {
  const presentation = textOf(blocksOf(messages[0], 'product_cards')[0]?.presentation);
  return REFINED_PRESENTATIONS.includes(presentation) ? presentation : undefined;
}
