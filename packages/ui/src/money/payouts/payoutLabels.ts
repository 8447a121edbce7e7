import type { BadgeTone } from '../../controls/cards/Badge';
import { codeText } from '../../format/codeText';
import { NETWORK_NAME } from '../mobileNetworks';
import type { RecoveryInvoice } from './PayoutSummary';

export interface BadgeLabel {
  text: string;
  tone: BadgeTone;
}

export const PAYOUT_STATUS_BADGE: Record<string, BadgeLabel> = {
  SUBMITTED: { text: 'Submitted', tone: 'info' },
  PROCESSING: { text: 'Processing', tone: 'info' },
  SUCCESSFUL: { text: 'Paid', tone: 'success' },
  FAILED: { text: 'Failed', tone: 'alert' },
  RECONCILIATION_REQUIRED: { text: 'Being checked', tone: 'warning' },
  CANCELLED: { text: 'Cancelled', tone: 'neutral' },
};

export const STATEMENT_STATUS_BADGE: Record<string, BadgeLabel> = {
  HELD: { text: 'Held', tone: 'neutral' },
  HELD_FOR_RETURN_OR_DISPUTE: { text: 'Held: return, refund or dispute', tone: 'warning' },
  RELEASED: { text: 'Released', tone: 'success' },
  APPLIED_TO_REFUND: { text: 'Used for a refund', tone: 'alert' },
};

const PAYOUT_RAIL_LABEL: Record<string, string> = { ...NETWORK_NAME, BANK: 'Bank account' };

export const railLabel = (rail: string) => PAYOUT_RAIL_LABEL[rail] ?? rail;

export function invoiceBadge({ status, overdue }: RecoveryInvoice): BadgeLabel {
  if (status === 'SETTLED') return { text: 'Settled', tone: 'success' };
  return overdue ? { text: 'Overdue', tone: 'alert' } : { text: 'Open', tone: 'neutral' };
}

/** A status that is newer than this app shows its own word, such as "On hold" for ON_HOLD. */
export function statusBadge(labels: Record<string, BadgeLabel>, status: string): BadgeLabel {
  return labels[status] ?? { text: codeText(status), tone: 'neutral' };
}
