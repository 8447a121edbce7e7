import { formatDateTime } from '@marevo/ui';
import type { AccountFeature } from '../../../records/account/policyNotices';

/** Such as "Reviews: Restricted until 5 Sept 2026, 09:05 — Two reviews were not honest." */
export function featureText({ label, status, until, message }: AccountFeature): string {
  const restricted = `Restricted${until ? ` until ${formatDateTime(until)}` : ''}`;
  return `${label}: ${status === 'AVAILABLE' ? 'Available' : restricted}${message ? ` — ${message}` : ''}`;
}
