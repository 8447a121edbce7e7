/*
 * Turns the status of a buying request into words; one without a label here becomes "Check
 * status", not a raw code.
 */
import { lookUp } from '@marevo/ui';

const BUYING_STATUS_LABELS: Record<string, string> = {
  REQUESTED: 'Waiting for permission',
  AUTHORIZED: 'Approved — not paid',
  ORDER_SUBMITTED: 'Sent to supplier',
  REJECTED: 'Not approved',
  CANCELLED: 'Cancelled',
  EXPIRED: 'Permission expired',
};

export const buyingStatusText = (status: string): string => lookUp(BUYING_STATUS_LABELS, status) ?? 'Check status';
