import { formatTime } from '../../format/formatDate';
import type { NetworkStatus } from '../../network/networkMonitor';

/** What the banner says about the connection and the actions that wait; nothing when all is well. */
export function offlineStatusText(
  { online, servedFromCacheAt }: NetworkStatus,
  pendingCount: number,
): string | undefined {
  const s = pendingCount === 1 ? '' : 's';
  if (online) return pendingCount > 0 ? `Sending ${pendingCount} saved message${s}…` : undefined;
  return [
    "You're offline.",
    servedFromCacheAt !== null && `Showing saved data from ${formatTime(servedFromCacheAt)}.`,
    'Payments, deliveries and confirmations need a connection.',
    pendingCount > 0 && `${pendingCount} message${s} will send when you're back online.`,
  ]
    .filter(Boolean)
    .join(' ');
}
