/*
 * Carries a purchase of a business from request through decision, order and goods check, and keeps
 * its rules and budgets. The addresses grow from one base path, and each step on a request sends
 * back the version that the user saw. Most writes pass through withRecord; the one for delivery
 * returns the bare answer of the post.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type {
  BuyingBudget,
  BuyingDecision,
  BuyingGoodsCheck,
  BuyingOverview,
  BuyingRequest,
  NewBuyingRequest,
} from '../../records/business/buying';
import type { OfBusiness } from '../../records/business/marketplace';
import { getLive, post } from '../call';

/** The request in the version that the user saw. */
type SeenRequest = Pick<BuyingRequest, 'id' | 'version'>;

const buyingPath = (businessId: string) => path`/consumer/businesses/${businessId}/buying`;

/**
 * The second part needs its own `path` tag so that the request id is encoded: "a/1" becomes
 * "/requests/a%2F1". The base is joined with a plus because it is already a finished path, whose
 * slashes must stay.
 */
const requestPath = (businessId: string, requestId: string) => buyingPath(businessId) + path`/requests/${requestId}`;

export const readBuying = async (businessId: string) => getLive<BuyingOverview>(buyingPath(businessId));

/** Tries with the same `requestKey` make only one request. */
export const createBuyingRequest = async (businessId: string, request: NewBuyingRequest & { requestKey: string }) =>
  withRecord(post<OfBusiness>(`${buyingPath(businessId)}/requests`, request));

/**
 * `id` picks the address and `version` goes into the body, so callers can hand over the whole
 * request that they show.
 */
export const decideBuyingRequest = async (businessId: string, { id, version }: SeenRequest, action: BuyingDecision) =>
  withRecord(post<OfBusiness>(requestPath(businessId, id), { action, version }));

export const checkBuyingGoods = async (businessId: string, { id, version }: SeenRequest) =>
  withRecord(post<BuyingGoodsCheck>(`${requestPath(businessId, id)}/check-goods`, { version }));

export const submitBuyingOrder = async (businessId: string, { id, version }: SeenRequest) =>
  withRecord(post<OfBusiness>(`${requestPath(businessId, id)}/submit`, { version }));

/**
 * Says where the goods of a request are collected, and who brings them there.
 * @public
 */
export const prepareBuyingDelivery = async (
  businessId: string,
  { id, version }: SeenRequest,
  { stationId, mode }: { stationId: string; mode: string },
) => post(`${requestPath(businessId, id)}/delivery`, { version, stationId, mode });

/**
 * The overview calls this number `policyVersion`, but the server is sent `version`; the renaming
 * happens in the parameter list.
 */
export const saveBuyingRules = async (
  businessId: string,
  { policyVersion: version, selfLimit }: Pick<BuyingOverview, 'policyVersion' | 'selfLimit'>,
) => withRecord(post<OfBusiness>(`${buyingPath(businessId)}/rules`, { version, selfLimit }));

interface WantedLimit {
  scope: string;
  month: string;
  limit: number;
  /** Null if there is no limit for this scope yet. */
  version: BuyingBudget['version'] | null;
}

/**
 * For the first limit of a scope, `version` is sent as null and not left out.
 */
export const saveBuyingBudget = async (businessId: string, { scope, month, limit, version }: WantedLimit) =>
  withRecord(post<OfBusiness>(`${buyingPath(businessId)}/budgets`, { scope, month, limit, version }));
