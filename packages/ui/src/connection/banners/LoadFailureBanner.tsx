import type { QueryClient } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { useOneAction } from '../../writes/useOneAction';
import { FrameNotice } from './FrameNotice';
import { isFailingRead, useFailingReadCount } from './failingReads';

let slot: QueryClient | undefined;

/** One query cache for the whole process, and the last caller wins. Banners that are shown already keep theirs. */
export function setLoadFailureClient(client: QueryClient): void {
  slot = client;
}

type BannerProps = Pick<ComponentProps<typeof FrameNotice>, 'below'>;

/** Offers to read again what failed on the shown screens while the device is online. */
export function LoadFailureBanner({ below }: BannerProps) {
  const [client] = useState(slot);
  return client ? <FailingReads client={client} below={below} /> : null;
}

function FailingReads({ client, below }: BannerProps & { client: QueryClient }) {
  const { online } = useNetworkStatus();
  const count = useFailingReadCount(client);
  const { busy, run } = useOneAction();
  // A read without data doesn't count as failed while it is tried again, so the banner stays while `busy`, too.
  if (!online || (count === 0 && !busy)) return null;
  return (
    <FrameNotice
      tone="alert"
      below={below}
      title="Some information did not load"
      action={{
        label: 'Try again',
        loading: busy,
        onPress: () => void run('retry', () => client.refetchQueries({ predicate: isFailingRead })),
        testID: 'load-failure-retry',
      }}
      testID="load-failure-banner"
    >
      What you see on this screen may be incomplete. Check your connection and try again.
    </FrameNotice>
  );
}
