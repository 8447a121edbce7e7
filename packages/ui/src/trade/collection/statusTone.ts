import type { BadgeTone } from '../../controls/cards/Badge';

const TONES: Partial<Record<BadgeTone, readonly string[]>> = {
  success: ['ON_SALE', 'ACTIVE', 'ENABLED'],
  alert: ['BLOCKED', 'REJECTED', 'SUSPENDED', 'NEEDS_ACTION', 'HIDDEN_BY_MAREVO'],
  warning: ['IN_REVIEW', 'PENDING_REVIEW', 'UNCONFIRMED', 'UNDER_OFFER', 'RESERVED', 'AWAITING_FEE_PAYMENT'],
};

/** How the status of something that is sold is coloured. */
export function statusTone(status?: string | null): BadgeTone {
  const found = Object.entries(TONES).find(([, statuses]) => status && statuses.includes(status));
  return (found?.[0] as BadgeTone | undefined) ?? 'neutral';
}
