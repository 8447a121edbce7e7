import { type ComponentProps, type ReactNode, useState } from 'react';
import { useOnReconnect } from '../network/useOnReconnect';
import { RemoteImage } from './RemoteImage';

interface DiscoveryPhotoProps extends ComponentProps<typeof RemoteImage> {
  retryKey?: string | number;
}

/** A picture from the server or the web that tries again when a lost connection returns. */
export function DiscoveryPhoto({ retryKey, fallback, ...photo }: DiscoveryPhotoProps) {
  const [retries, setRetries] = useState(0);
  const hasSource = Boolean(photo.uri || photo.fallbackUri);
  const retry = () => setRetries((count) => count + 1);
  return (
    <RemoteImage
      {...photo}
      retryKey={[retryKey, retries]}
      fallback={hasSource ? <Retrying onReconnect={retry}>{fallback}</Retrying> : fallback}
    />
  );
}

/** Shown while there is no picture. It tries again when the connection comes back. */
function Retrying({ onReconnect, children }: { onReconnect: () => void; children: ReactNode }) {
  useOnReconnect(onReconnect);
  return children;
}
