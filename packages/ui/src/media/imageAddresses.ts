import { serverAddressOf } from './serverAddressOf';

export interface ImageSource {
  /** First address to try: a full address, or a server path that begins with "/". */
  uri?: string | null;
  /** Tried when the first one fails. */
  fallbackUri?: string | null;
  /** What server paths are joined to. */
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
