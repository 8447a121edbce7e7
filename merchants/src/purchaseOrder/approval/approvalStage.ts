import type { OrderApproval, PurchaseOrderApprovalCheck } from '../../records/PurchaseOrder';

export type ApprovalStage = 'waiting' | 'approved' | 'declined' | 'changes' | 'open';

/** Where an order stands. An approval counts only while it still covers the order as it is now. */
export function approvalStage(
  approval: OrderApproval | null | undefined,
  { current, centre_missing }: PurchaseOrderApprovalCheck,
): ApprovalStage {
  const counts = current && !centre_missing;
  if (counts && approval?.status === 'PENDING') return 'waiting';
  if (counts && approval?.status === 'APPROVED') return 'approved';
  if (approval?.status === 'REJECTED') return 'declined';
  return approval?.status === 'CHANGES_REQUESTED' ? 'changes' : 'open';
}
