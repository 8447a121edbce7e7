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

/** Somebody of a business asks to spend its money. */
export interface BuyingRequest {
  id: string;
  version: number;
  title: string;
  amount: number;
  /** None for a plain description. */
  goods?: SavedGoods;
  status: 'REQUESTED' | 'AUTHORIZED' | 'ORDER_SUBMITTED' | 'REJECTED' | 'CANCELLED' | 'EXPIRED';
  /** The member who asks. */
  memberId: string;
  deliveryPlan?: { destination: { label: string; address: string }; mode: string; total: string };
}

/** How a business spends its money. */
export interface BuyingBook {
  selfLimit: number | null;
  version: number;
  sources: SavedGoods[];
  /** By scope. */
  limits: Map<string, { limit: number; version: number }>;
  /** Newest first. */
  requests: BuyingRequest[];
}

/** By business. */
const booksIn = stateOf(() => new Map<string, BuyingBook>());

export function buyingBookOf(world: Parameters<typeof booksIn>[0], businessId: string): BuyingBook {
  const books = booksIn(world);
  const known = books.get(businessId);
  if (known) return known;
  const book: BuyingBook = { selfLimit: null, version: 1, sources: [], limits: new Map(), requests: [] };
  books.set(businessId, book);
  return book;
}

/** What a limit is for. */
export const SPENDING_SCOPES = [
  { key: 'BUSINESS', label: 'Whole business' },
  { key: 'UNIT:kitchen', label: 'Kitchen' },
];

/** What may be spent, and is not yet. */
export const reservedIn = ({ requests }: BuyingBook): number =>
  requests
    .filter(({ status }) => status === 'AUTHORIZED' || status === 'ORDER_SUBMITTED')
    .reduce((sum, { amount }) => sum + amount, 0);

export const buyingRequest = (fields: Partial<BuyingRequest> = {}): BuyingRequest => ({
  id: newId('buying'),
  version: 1,
  title: 'Charcoal for two weeks',
  amount: 400_000,
  status: 'REQUESTED',
  memberId: 'helper',
  ...fields,
});
