/*
 * Keeps the suppliers of a business, its agreements with them and the rule about approved
 * suppliers. A seller found in a search is saved first; agreements and source checks then hang on
 * the supplier's id. Writes pass through withRecord, and reads through getLive.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { BusinessMarketKind, BusinessMarketQuery, OfBusiness } from '../../records/business/marketplace';
import type {
  BusinessSupplierList,
  NewAgreement,
  SupplierChange,
  SupplierSourceCheck,
  SupplyMatch,
} from '../../records/business/suppliers';
import { getLive, post } from '../call';

export const mySuppliers = async (businessId: string) =>
  getLive<BusinessSupplierList>(path`/consumer/businesses/${businessId}/suppliers`);

/**
 * `query` is optional in the type for every kind, so the compiler does not notice when it is
 * forgotten for a seller outside wholesale.
 */
interface FoundSeller {
  kind: BusinessMarketKind;
  /** The listing that was found; for wholesale, the wholesaler. */
  listingId: string;
  /** The search that found it. Left out for wholesale. */
  query?: BusinessMarketQuery;
}

export const saveSupplier = async (businessId: string, seller: FoundSeller) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/suppliers`, seller));

/**
 * The supplier is named by the path alone; `change` is sent as the body just as it comes.
 */
export const changeSupplier = async (businessId: string, supplierId: string, change: SupplierChange) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/suppliers/${supplierId}`, change));

/** `expected` is the rule that the user saw. The server refuses if somebody has changed it since. */
export const supplierPolicy = async (businessId: string, policy: { approvedOnly: boolean; expected: boolean }) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/supplier-policy`, policy));

export const addAgreement = async (businessId: string, supplierId: string, agreement: NewAgreement) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/suppliers/${supplierId}/agreements`, agreement));

/**
 * An agreement is found only through its supplier, so both ids are needed, together with the
 * version that was read.
 */
interface OpenAgreement {
  supplierId: string;
  agreementId: string;
  version: number;
}

/**
 * The ids are used up by the path, which leaves `version` as the whole body.
 */
export const closeAgreement = async (businessId: string, { supplierId, agreementId, version }: OpenAgreement) =>
  withRecord(
    post<OfBusiness>(path`/consumer/businesses/${businessId}/suppliers/${supplierId}/agreements/${agreementId}/close`, {
      version,
    }),
  );

/**
 * `needs` is a single text and not a list: "rice\nbeans" states two needs.
 */
interface Needs {
  kind: BusinessMarketKind;
  /** One need on each line. */
  needs: string;
  cityId?: string;
}

/**
 * Although it looks things up, this is a post with the needs in its body, and it passes through
 * withRecord as the writes do.
 */
export const findSupplies = async (businessId: string, needs: Needs) =>
  withRecord(
    post<OfBusiness & { matches: SupplyMatch[] }>(path`/consumer/businesses/${businessId}/find-supplies`, needs),
  );

/** What a supplier sells now. */
export const checkSupplierSource = async (businessId: string, supplierId: string) =>
  getLive<SupplierSourceCheck>(path`/consumer/businesses/${businessId}/suppliers/${supplierId}/source`);
