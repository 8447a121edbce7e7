import type { BusinessMarketKind, BusinessMarketQuery, OfBusiness } from './marketplace';

export interface BusinessSupplierList extends OfBusiness {
  canManage: boolean;
  /** If true, the business may buy only from suppliers that it has approved. */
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
  /** "VERIFIED" if the seller's identity was checked. */
  verification: string;
  /** "RESTRICTED" if the seller can't sell now. */
  availability: string;
  rating?: { average?: number | string | null; count: number } | null;
  agreements: SupplierAgreement[];
  /** Accepted prices to which an agreement can be linked. */
  acceptedPrices: { id: string; label: string }[];
}

/** A private note about what was agreed. It is no contract, and moves no money. */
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
  /** Only for wholesale: the id of the wholesaler. */
  supplierId?: string | null;
}

export interface SupplierSourceCheck extends OfBusiness {
  /** The supplier that the answer is about. */
  recordId: string;
  items: SupplyItem[];
  more: boolean;
}
