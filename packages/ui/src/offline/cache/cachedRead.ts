import { captureAccount } from '../storage/offlineStorage';
import { readThroughCache } from './readThroughCache';

/** Keeps what `read` gives under a name of its own, and gives the kept copy when `read` finds no network. */
export function cachedRead<Data>(name: string, read: () => Promise<Data>): Promise<Data> {
  const account = captureAccount();
  return readThroughCache({ account, name, read, mayKeep: account.mayKeep });
}
