import { orEmpty, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { Budget, SearchBudget, SearchOffer } from '../../records/discovery/SearchOffer';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { apiFetch } from '../apiFetch';
import { get, post } from '../call';
import { assertGoodsPresentation } from './goodsPresentation';

/** A shop's offer with what the search found out about it. */
export type FoundOffer = MerchantOffer & SearchOffer & { highlights?: readonly string[] };

export interface FoundProduct {
  product_id: string;
  name: string;
  photo_url?: string | null;
  /** Only the first offer is shown. A product without offers is left out. */
  merchants: FoundOffer[];
}

/** What the server understood from the words. */
export interface SearchIntent {
  quantity?: { amount: number; unit: string } | null;
  budget?: Budget | null;
  brand?: string | null;
}

export interface ProductSearchReply {
  presentation: string;
  results: FoundProduct[];
  /** The server's question if it is not sure what the words mean. */
  match?: { clarification?: { reason: string; choices?: readonly unknown[] | null } | null } | null;
  intent?: SearchIntent | null;
  budget?: SearchBudget | null;
  /** The area that was searched. */
  scope?: { label: string; expanded: boolean } | null;
}

interface SearchChoices {
  budget?: Budget | null;
  cityId?: string | null;
  presentation?: string | null;
}

export async function searchCatalog(
  q: string,
  { budget, cityId, presentation }: SearchChoices = {},
): Promise<ProductSearchReply> {
  const choices = { budget_max: budget?.max, budget_basis: budget?.basis, city_id: cityId, presentation };
  const reply = await get<ProductSearchReply>(`/consumer/search${query(choices, { q })}`);
  return assertGoodsPresentation(reply, presentation);
}

/** The categories under another one, or the topmost. */
export const browseCategories = (parentId?: string | null) =>
  orEmpty<{ category_id: string; name: string }>(get(`/consumer/categories${query({ parentId })}`));

const HINT_MS = 4_000;

/** Tells in which marketplace to look first. It is only a hint: a search without results soon goes on without it. */
export const classifySearchIntent = (q: string) =>
  withRecord(
    apiFetch<{ verticals: string[] } | null>('/consumer/search-intent', {
      method: 'POST',
      body: { q },
      timeoutMs: HINT_MS,
    }),
  );

/** @public */
export const askCatalog = (text: string) => post('/consumer/ask', { text });
