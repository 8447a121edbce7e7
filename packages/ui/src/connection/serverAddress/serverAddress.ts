import type { KeyValueStorage } from '../../offline/storage/keyValueStorage';
import { normaliseServerAddress } from './normaliseServerAddress';

const KEY = 'marevo.serverAddress';

interface ServerAddressHost {
  store: Pick<KeyValueStorage, 'getItem' | 'setItem'>;
  /** Puts an address into effect. */
  apply: (address: string) => void;
}

// Once for the whole process: an app sets it at its start.
let host: ServerAddressHost | undefined;
let current: string | null = null;

/** Wait for it before the first call to the server: it applies the address that the user has saved. */
export async function configureServerAddress(
  store: ServerAddressHost['store'],
  apply: ServerAddressHost['apply'],
  address: string,
): Promise<void> {
  host = { store, apply };
  current = address;
  const saved = normaliseServerAddress((await store.getItem(KEY).catch(() => null)) ?? '');
  if (saved) use(saved, apply);
}

/** Null as long as the app has not configured one. */
export const currentServerAddress = () => current;

/** Returns the address as it was saved. It is in effect at once, also when the device can't keep it. */
export async function saveServerAddress(text: string): Promise<string> {
  if (!host) throw new Error('configureServerAddress was not called');
  const address = normaliseServerAddress(text);
  if (!address) throw new Error('Enter an address');
  use(address, host.apply);
  await host.store.setItem(KEY, address);
  return address;
}

function use(address: string, apply: ServerAddressHost['apply']): void {
  current = address;
  apply(address);
}
