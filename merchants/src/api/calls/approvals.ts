/*
 * Sends requests to approve an order and the decisions on them, and reads and saves the spending
 * policy. Reads go through getLive, so they never come from a copy on the phone. No route here is
 * open to an agent: in an assisted session each call fails with 403 before it is sent.
 */
import { path } from '@marevo/ui/client';
import type { ProcurementApproval, SpendingPolicy } from '../../records/Procurement';
import { getLive, post, put } from '../call';

interface ApprovalRequest {
  note: string;
  cost_centre?: string;
  expected_version: number;
  expected_total: string;
}

export const requestApproval = async (orderId: string, request: ApprovalRequest) =>
  post(path`/merchants/wholesale/purchase-orders/${orderId}/approval`, request);

interface ApprovalDecision {
  decision: 'APPROVE' | 'RETURN' | 'REJECT';
  note: string;
  expected_version: number;
}

export const decideApproval = async (orderId: string, decision: ApprovalDecision) =>
  post(path`/merchants/wholesale/purchase-orders/${orderId}/approval/decide`, decision);

export const listApprovals = () =>
  getLive<{ approvals: ProcurementApproval[] }>('/merchants/wholesale/procurement/approvals');

export const getProcurementPolicy = () => getLive<SpendingPolicy>('/merchants/wholesale/procurement/policy');

export interface NewSpendingLimit {
  /** Null if no order needs an approval. */
  approval_threshold: string | null;
  expected_updated_at: string | null;
}

/**
 * Takes the two fields out by name, so anything else on the object stays behind. A null threshold
 * is sent as null and not left out.
 */
export const saveProcurementPolicy = ({ approval_threshold, expected_updated_at }: NewSpendingLimit) =>
  put('/merchants/wholesale/procurement/policy', { threshold_only: true, approval_threshold, expected_updated_at });
