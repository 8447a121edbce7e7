import { captureAccount } from '../storage/offlineStorage';
import { isOfflineCacheablePath } from './isOfflineCacheablePath';
import { readThroughCache } from './readThroughCache';
import { touchRecentlyUsed } from './recentlyUsed';

const MAX_ENTRY_LENGTH = 262_144;

/** The same as `cachedRead`, for any GET path. Only the latest used paths stay on the device. */
export function cachedGet<Data>(
  path: string,
  read: () => Promise<Data>,
  accepts?: (kept: Data) => boolean,
): Promise<Data> {
  const account = captureAccount();
  const name = `get:${path}`;
  return readThroughCache({
    account,
    name,
    read,
    mayKeep: account.mayKeep && account.encrypted && isOfflineCacheablePath(path),
    maxLength: MAX_ENTRY_LENGTH,
    accepts,
    onUse: () => touchRecentlyUsed(account.storage, name),
  });
}
