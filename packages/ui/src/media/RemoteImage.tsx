import { type ComponentProps, type ReactNode, useState } from 'react';
import { Image } from 'react-native';
import { type ImageSource, imageAddresses } from './imageAddresses';

interface RemoteImageProps extends Omit<ComponentProps<typeof Image>, 'source' | 'src'>, ImageSource {
  /** Shown when no address works. */
  fallback?: ReactNode;
  /** A change starts again from the first address. */
  retryKey?: unknown;
}

/** A picture from the server or the web. One that can't be loaded gives way to the next address, then to `fallback`. */
export function RemoteImage({ uri, fallbackUri, baseUrl, fallback, retryKey, onError, ...picture }: RemoteImageProps) {
  const addresses = imageAddresses({ uri, fallbackUri, baseUrl });
  const attempt = JSON.stringify([addresses, retryKey]);
  const [tried, setTried] = useState({ attempt, failed: 0 });
  if (tried.attempt !== attempt) setTried({ attempt, failed: 0 });

  const { failed } = tried;
  const address = addresses[failed];
  if (!address) return fallback;
  return (
    <Image
      resizeMethod="resize" // else Android holds a photo at its full size for the smallest tile
      {...picture}
      key={address}
      source={{ uri: address }}
      onError={(event) => {
        // A late report about an address that is no longer shown must not skip the present one.
        setTried((now) => (now.attempt === attempt && now.failed === failed ? { attempt, failed: failed + 1 } : now));
        onError?.(event);
      }}
    />
  );
}
