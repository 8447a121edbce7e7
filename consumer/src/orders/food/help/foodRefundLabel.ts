import { lookUp } from '../../../texts/lookUp';

const LABEL: Record<string, string> = {
  PENDING: 'Refund request under review',
  APPROVED: 'Refund approved — not yet sent',
  PROCESSING: 'Refund being sent',
  COMPLETED: 'Refund sent',
  FAILED: 'Refund approved — payment needs attention',
  REJECTED: 'Refund not approved',
};

/** Where the money of a refund is. */
export const foodRefundLabel = (status: string): string => lookUp(LABEL, status) ?? 'Check refund status with Marevo';
