import type { BusinessMarketKind, BusinessMarketQuery, OfBusiness } from './marketplace';

export interface BusinessSupplierList extends OfBusiness {
  canManage: boolean;
  /** The business buys only from suppliers that it has approved. */
  approvedOnly: boolean;
  items: BusinessSupplier[];
}

/** A seller whom the business has saved. */
export interface BusinessSupplier {
  id: string;
  version: number;
  name: string;
  kind: BusinessMarketKind;
  preferred: boolean;
  approved: boolean;
  /** "VERIFIED" when the seller's identity is. */
  verification: string;
  /** "RESTRICTED" when the account can't sell now. */
  availability: string;
  rating?: { average?: number | string | null; count: number } | null;
  agreements: SupplierAgreement[];
  /** Agreed prices that an agreement may be linked to. */
  acceptedPrices: { id: string; label: string }[];
}

/** A private note of what was agreed. No contract, and it moves no money. */
export interface SupplierAgreement {
  id: string;
  version: number;
  title: string;
  terms: string;
  startsOn: string | null;
  endsOn: string | null;
  acceptedQuoteId: string | null;
}

export interface NewAgreement {
  title: string;
  quoteId?: string;
  terms: string;
  startsOn: string;
  endsOn: string;
}

export type SupplierFields = { preferred: boolean } | { approved: boolean } | { remove: true };

export type SupplierChange = { version: number } & SupplierFields;

/** What was found for one line of a list of needs. */
export interface SupplyMatch {
  term: string;
  kind: BusinessMarketKind;
  /** Missing for wholesale. */
  query?: BusinessMarketQuery | null;
  items: SupplyItem[];
  more: boolean;
}

export interface SupplyItem {
  id: string;
  title: string;
  seller?: string | null;
  note?: string | null;
  sponsored?: boolean;
  price: string | number | null;
  currency: string;
  /** What the price is for, such as "carton". */
  basis?: string | null;
  minimum?: number | null;
  available?: boolean;
  /** The wholesaler, for wholesale. */
  supplierId?: string | null;
}

export interface SupplierSourceCheck extends OfBusiness {
  /** The supplier that the answer is about. */
  recordId: string;
  items: SupplyItem[];
  more: boolean;
}
