import type { MoneyText } from './bulk/bulkChange';

/** Items of one page. */
export const PAGE = 24;

export type CollectionSort = 'newest' | 'name' | 'price-asc' | 'price-desc';

/** What the list asks of the server. What it doesn't ask for is left out. */
export interface SellerCollectionQuery {
  /** The first item of the page. */
  offset: string;
  limit: string;
  sort: CollectionSort;
  /** The open category. */
  node?: string;
  q?: string;
  status?: string;
  scope?: string;
}

export interface SellerCollectionPage {
  /** How many items there are on all pages. */
  total: number;
  items: CollectionItem[];
  /** The categories below the open one. */
  tiles: CollectionTile[];
  /** Whether items may be changed in bulk. */
  canWrite?: boolean;
  /** The name of the whole list. */
  label?: string;
  /** The path to the open category, without the whole list at its start. */
  breadcrumb: { id: string; name: string }[];
  /** The list holds only listings of the past. */
  historyOnly?: boolean;
}

export interface CollectionTile {
  id: string;
  name: string;
  /** How many items are in it. */
  count: number;
  image?: string | null;
  categoryImage?: string | null;
}

/** Something that is sold. Each kind of list fills in what it knows. */
export interface CollectionItem {
  id: string;
  name: string;
  image?: string | null;
  price?: MoneyText | null;
  promotion?: { price: MoneyText } | null;
  /** Such as "ON_SALE". */
  status?: string | null;
  /** "UNAVAILABLE" for what can't be bought now. */
  availability?: string | null;
  /** How many people have asked about it. */
  leads?: number | null;
  variant?: string | null;
  vehicle?: { make?: string | null; model?: string | null; year?: number | string | null } | null;
  kind?: string | null;
  section?: string | null;
  category?: string | null;
  location?: string | null;
  areaSqm?: number | string | null;
  /** The smallest order. */
  moq?: number | null;
  /** Such as "BOX". Left out for goods that are sold one by one. */
  tradeUnit?: string | null;
  unitsPerTradeUnit?: number | null;
  /** Absent while nobody has counted. */
  availableSellingUnits?: number | null;
}
