import type { PayoutApi, PayoutSummary } from '@marevo/ui';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import { workspacePath } from '../standing/workspaceChoice';

export interface EarningsReview {
  /** "NOT_CONFIGURED", "REVIEW_REQUIRED" or another word. */
  policyStatus: string;
  /** Orders recorded for the network. */
  observedOrders?: number | null;
  /** Possible earnings in UGX. */
  estimate: string | number | null;
  /** Order parts that have another possible reward. */
  overlapCount?: number | null;
  /** Order parts that are being checked. */
  reviewCount?: number | null;
  lastChecked?: string | null;
}

const masterPath = (businessId: string) => workspacePath({ workspace: 'MASTER', businessId });

export const earningsReviewQuery = (memberKey: string, businessId: string | null) =>
  queryOptions({
    queryKey: ['agent-money-review', memberKey, businessId],
    queryFn: () => request<EarningsReview>(businessId ? `${masterPath(businessId)}/earnings` : '/agents/earnings'),
  });

/** The money of a business. */
export function masterPayouts(memberKey: string, businessId: string): PayoutApi {
  const path = `${masterPath(businessId)}/payouts`;
  return {
    wallet: `${memberKey} ${path}`,
    get: () => request<PayoutSummary>(path),
    request: (amount, idempotencyKey) =>
      request<PayoutSummary>(`${path}/request`, { method: 'POST', body: { amount, idempotencyKey } }),
  };
}
