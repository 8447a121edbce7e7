import { queryOptions, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getAssistantThread } from '../api/calls/assistant';
import { isAssistedCommerce } from '../api/clientSession';
import { useWhileShown } from '../navigation/useWhileShown';
import { recordsOf } from '../records/assistant/blockFields';
import type { ShopAssistantMessage } from '../records/assistant/ShopAssistantMessage';
import type { OfferReason } from '../texts/offerReasons';

/** What the shopping assistant said of an offer when it showed it. */
export interface SeenCard {
  merchant_product_id: string;
  product_id: string;
  name: string;
  merchant_name?: string | null;
  price: number;
  reasons: OfferReason[];
  trade_offs: OfferReason[];
}

/** The cards by offer. `messages` begins with the newest, and the newest card of an offer counts. */
export function collectSeenCards(messages: readonly unknown[]): Map<string, SeenCard> {
  const seen = new Map<string, SeenCard>();
  const blocks = messages.flatMap((message) => recordsOf((message as Partial<ShopAssistantMessage> | null)?.blocks));
  for (const card of blocks.flatMap((block) => (block.type === 'product_cards' ? recordsOf(block.cards) : []))) {
    const id = card.merchant_product_id;
    if (typeof id === 'string' && !seen.has(id)) seen.set(id, seenCard(id, card));
  }
  return seen;
}

const seenCard = (id: string, card: Record<string, unknown>): SeenCard => ({
  merchant_product_id: id,
  product_id: String(card.product_id ?? ''),
  name: String(card.name ?? ''),
  merchant_name: card.merchant_name as SeenCard['merchant_name'],
  price: Number(card.price ?? 0),
  reasons: recordsOf(card.reasons) as unknown as OfferReason[],
  trade_offs: recordsOf(card.trade_offs) as unknown as OfferReason[],
});

const seenCardsQuery = queryOptions({
  queryKey: ['assistant-seen-cards'],
  queryFn: () => getAssistantThread({ limit: 100 }),
  retry: false,
});

/**
 * What the assistant showed in its newest 100 messages. Empty until they are read, and for an agent, who must not see
 * the customer's conversation.
 */
export function useSeenCards(): Map<string, SeenCard> {
  const { data } = useQuery({ ...seenCardsQuery, enabled: useWhileShown(!isAssistedCommerce()) });
  return useMemo(() => collectSeenCards(data?.messages ?? []), [data]);
}
