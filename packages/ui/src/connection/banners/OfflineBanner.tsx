import { InlineAlert } from '../../controls/cards/InlineAlert';
import { formatTime } from '../../format/formatDate';
import { Stack } from '../../layout/Stack';
import type { NetworkStatus } from '../../network/networkMonitor';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useOfflineQueue } from '../../offline/queue/useOfflineQueue';
import { FailedAction } from './FailedAction';
import { LoadFailureBanner } from './LoadFailureBanner';

/** Says above a screen that what it shows may be old, and what still waits to be sent. */
export function OfflineBanner() {
  const network = useNetworkStatus();
  const actions = useOfflineQueue();
  const failed = actions.filter(({ status }) => status === 'FAILED');
  const status = offlineStatusText(network, actions.length - failed.length);
  if (!status && failed.length === 0) return <LoadFailureBanner />;
  return (
    <Stack gap={3} testID="offline-banner">
      {status && <InlineAlert tone={network.online ? 'info' : 'alert'}>{status}</InlineAlert>}
      {failed.map((record) => (
        <FailedAction key={record.id} record={record} />
      ))}
      <LoadFailureBanner />
    </Stack>
  );
}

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
