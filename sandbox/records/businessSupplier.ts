import { stateOf } from '../server/World';
import { newId } from './newId';

/** How a business has found something in a marketplace. */
export interface MarketQuery {
  kind: string;
  q?: string;
  cityId?: string;
  restaurantId?: string;
  cursor?: string;
}

/** A seller whom a business has saved. */
export interface BusinessSupplier {
  id: string;
  businessId: string;
  version: number;
  kind: string;
  name: string;
  /** The id of what the business found; for wholesale, the shop's id. */
  listingId: string;
  query: MarketQuery | null;
  preferred: boolean;
  approved: boolean;
  availability: 'AVAILABLE' | 'RESTRICTED';
  agreements: SupplierAgreement[];
}

interface SupplierAgreement {
  id: string;
  version: number;
  title: string;
  terms: string;
  startsOn: string | null;
  endsOn: string | null;
  acceptedQuoteId: string | null;
}

export const businessSuppliersIn = stateOf<BusinessSupplier[]>(() => []);

/** The businesses that buy only from approved suppliers. */
export const approvedOnlyIn = stateOf<Set<string>>(() => new Set());

export const businessSupplier = (fields: Partial<BusinessSupplier> = {}): BusinessSupplier => ({
  id: newId('supplier'),
  businessId: 'nansubuga-catering',
  version: 1,
  kind: 'WHOLESALE',
  name: 'Owino Traders',
  listingId: 'owino',
  query: null,
  preferred: false,
  approved: false,
  availability: 'AVAILABLE',
  agreements: [],
  ...fields,
});

export const supplierAgreement = (fields: Partial<SupplierAgreement> = {}): SupplierAgreement => ({
  id: newId('agreement'),
  version: 1,
  title: 'Weekly rice',
  terms: '',
  startsOn: null,
  endsOn: null,
  acceptedQuoteId: null,
  ...fields,
});
