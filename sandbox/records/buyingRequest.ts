import { stateOf } from '../server/World';
import { newId } from './newId';

/** Saved goods with their prices, on which a request can be based. */
export interface SavedGoods {
  kind: string;
  id: string;
  label: string;
  goodsTotal: string;
  expiresAt?: string;
  lines: {
    sellerName?: string;
    title: string;
    quantity: number;
    unit?: string;
    unitsPerTradeUnit?: number;
    unitPrice: string;
  }[];
}

/** A member's request to spend money of the business. */
export interface BuyingRequest {
  id: string;
  version: number;
  title: string;
  amount: number;
  /** Left out if the member only described what to buy. */
  goods?: SavedGoods;
  status: 'REQUESTED' | 'AUTHORIZED' | 'ORDER_SUBMITTED' | 'REJECTED' | 'CANCELLED' | 'EXPIRED';
  /** The member who asks. */
  memberId: string;
  /** Where the member worked at that time. */
  departmentId: string | null;
  deliveryPlan?: { destination: { label: string; address: string }; mode: string; total: string };
}

/** What a business lets its members spend, and what they have asked for. */
export interface BuyingBook {
  selfLimit: number | null;
  version: number;
  /** The budgets, by scope: the whole business, or one department. */
  limits: Map<string, { limit: number; version: number }>;
  /** Newest first. */
  requests: BuyingRequest[];
}

export const emptyBook = (): BuyingBook => ({ selfLimit: null, version: 1, limits: new Map(), requests: [] });

/** By business. */
const booksIn = stateOf(() => new Map<string, BuyingBook>());

export function buyingBookOf(world: Parameters<typeof booksIn>[0], businessId: string): BuyingBook {
  const books = booksIn(world);
  const known = books.get(businessId);
  if (known) return known;
  const book = emptyBook();
  books.set(businessId, book);
  return book;
}

export const buyingRequest = (fields: Partial<BuyingRequest> = {}): BuyingRequest => ({
  id: newId('buying'),
  version: 1,
  title: 'Charcoal for two weeks',
  amount: 400_000,
  status: 'REQUESTED',
  memberId: 'helper',
  departmentId: null,
  ...fields,
});
