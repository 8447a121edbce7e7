/*
 * Reads the problems with wholesale orders and sends the steps taken on them, for the buying side
 * and for the shop that sold. The buyer's routes are open to an agent as well, while those under
 * seller/ give an agent 403. The lists are asked of the server each time, never taken from a copy
 * on the phone.
 */
import { path, query } from '@marevo/ui/client';
import type { WholesaleClaim } from '../../records/WholesaleClaim';
import { getLive, post } from '../call';

interface Claims {
  claims: WholesaleClaim[];
}

/** The problems that the business reported, or those of one order. */
export const listClaims = (purchase_order_id?: string) =>
  getLive<Claims>(`/merchants/wholesale/claims${query({ purchase_order_id })}`);

/** The problems that buyers reported to the shop. */
export const sellerClaims = (purchase_order_id?: string) =>
  getLive<Claims>(`/merchants/wholesale/seller/claims${query({ purchase_order_id })}`);

/**
 * path encodes the id, so a slash in it can't lead to another route.
 */
export const createClaim = async (orderId: string, claim: { kind: 'DELIVERY_DISPUTE'; reason: string }) =>
  post(path`/merchants/wholesale/purchase-orders/${orderId}/claims`, claim);

/** Asks Marevo to decide. */
export const escalateClaim = async (claimId: string, body: { note: string; expected_updated_at: string }) =>
  post(path`/merchants/wholesale/claims/${claimId}/escalate`, body);

export const withdrawClaim = async (claimId: string, expected_updated_at: string) =>
  post(path`/merchants/wholesale/claims/${claimId}/withdraw`, { expected_updated_at });

interface ClaimResponse {
  decision: 'ACCEPT' | 'DISPUTE';
  response: string;
  expected_updated_at: string;
}

export const respondClaim = async (claimId: string, body: ClaimResponse) =>
  post(path`/merchants/wholesale/seller/claims/${claimId}/respond`, body);
