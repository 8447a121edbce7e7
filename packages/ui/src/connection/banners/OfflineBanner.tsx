import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Stack } from '../../layout/Stack';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useOfflineQueue } from '../../offline/queue/useOfflineQueue';
import { FailedAction } from './FailedAction';
import { LoadFailureBanner } from './LoadFailureBanner';
import { offlineStatusText } from './offlineStatusText';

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
