import { type ComponentProps, type ReactNode, useState } from 'react';
import { Image } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { serverAddressOf } from './serverAddressOf';

interface RemoteImageProps extends Omit<ComponentProps<typeof Image>, 'source' | 'src'>, ImageSource {
  /** Shown when no address works. */
  fallback?: ReactNode;
  /** A change starts again from the first address. */
  retryKey?: unknown;
}

/**
 * A picture from the server or the web, whose place is filled until it has come. One that can't be loaded gives way to the
 * next address, then to `fallback`.
 */
export function RemoteImage({
  uri,
  fallbackUri,
  baseUrl,
  fallback,
  retryKey,
  onLoad,
  onError,
  style,
  ...picture
}: RemoteImageProps) {
  const { neutralBg } = useTheme();
  const addresses = imageAddresses({ uri, fallbackUri, baseUrl });
  const attempt = JSON.stringify([addresses, retryKey]);
  const [tried, setTried] = useState({ attempt, failed: 0 });
  const [loaded, setLoaded] = useState<string>();
  if (tried.attempt !== attempt) setTried({ attempt, failed: 0 });

  const { failed } = tried;
  const address = addresses[failed];
  if (!address) return fallback;
  return (
    <Image
      resizeMethod="resize" // otherwise Android holds a photo at its full size for the smallest tile
      {...picture}
      key={address}
      source={{ uri: address }}
      style={[loaded !== address && { backgroundColor: neutralBg }, style]}
      onLoad={(event) => {
        setLoaded(address);
        onLoad?.(event);
      }}
      onError={(event) => {
        // A late report about an address that is no longer shown must not skip the present one.
        setTried((now) => (now.attempt === attempt && now.failed === failed ? { attempt, failed: failed + 1 } : now));
        onError?.(event);
      }}
    />
  );
}

interface ImageSource {
  /** First address to try: a full address, or a server path that begins with "/". */
  uri?: string | null;
  /** Tried when the first one fails. */
  fallbackUri?: string | null;
  /** The server's address, which is put in front of its paths. */
  baseUrl?: string;
}

/** The addresses to try, in order and without repeats. */
export function imageAddresses({ uri, fallbackUri, baseUrl = '' }: ImageSource): string[] {
  const addresses = [uri, fallbackUri]
    .map((value) => value?.trim() ?? '')
    .filter((value) => value !== '')
    .map((value) => serverAddressOf(value, baseUrl));
  return [...new Set(addresses)];
}
