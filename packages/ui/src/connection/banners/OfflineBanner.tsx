import { useContext } from 'react';
import { countOf } from '../../format/countOf';
import { phoneClock } from '../../format/phoneTime';
import { Stack } from '../../layout/Stack';
import type { NetworkStatus } from '../../network/networkMonitor';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useOfflineQueue } from '../../offline/queue/useOfflineQueue';
import { FailedAction } from './FailedAction';
import { FrameNotice, OuterNoticeContext } from './FrameNotice';
import { LoadFailureBanner } from './LoadFailureBanner';

interface OfflineBannerProps {
  /** Room below it, such as for a floating button, which keeps its place. */
  below?: number;
}

/** Says below a screen that what it shows may be old, and what still waits to be sent. */
export function OfflineBanner({ below = 0 }: OfflineBannerProps) {
  const network = useNetworkStatus();
  const actions = useOfflineQueue();
  const failed = actions.filter(({ status }) => status === 'FAILED');
  const status = offlineStatusText(network, actions.length - failed.length);
  const outer = useContext(OuterNoticeContext);
  if (!status && !outer && failed.length === 0) return <LoadFailureBanner below={below} />;
  return (
    <Stack gap={0} testID="offline-banner" style={{ paddingBottom: below }}>
      {outer && <FrameNotice>{outer}</FrameNotice>}
      {status && <FrameNotice tone={network.online ? 'info' : 'alert'}>{status}</FrameNotice>}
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
  if (online) return pendingCount > 0 ? `Sending ${countOf(pendingCount, 'saved message')}…` : undefined;
  return [
    "You're offline.",
    servedFromCacheAt !== null && `Showing saved data from ${phoneClock(servedFromCacheAt)}.`,
    'Payments, deliveries and confirmations need a connection.',
    pendingCount > 0 && `${countOf(pendingCount, 'message')} will send when you're back online.`,
  ]
    .filter(Boolean)
    .join(' ');
}
