import type { cipher as deviceCipher, secureStore as deviceSecureStore } from '@marevo/device';
import { createSealer } from './createSealer';
import type { OfflineSealer } from './offlineSealer';

type Cipher = typeof deviceCipher;
type SecureStore = Pick<typeof deviceSecureStore, 'get' | 'set'>;

const isKeyText = (text: string) => /^[0-9a-f]{64}$/i.test(text);

/**
 * The sealer's key is made at the first use and lies in the secure store under the given name. It never leaves the
 * phone.
 */
export function createNativeOfflineSealer(keyName: string, secureStore: SecureStore, cipher: Cipher): OfflineSealer {
  const loadKey = async () => {
    const kept = await secureStore.get(keyName);
    if (kept && isKeyText(kept)) return cipher.importKey(kept);
    // What was kept is no key, and nothing opens with it. Left in its place, it would block all that is kept on this
    // phone.
    if (kept) await secureStore.set(`${keyName}.unreadable`, kept, 'afterFirstUnlock');
    const key = await cipher.generateKey();
    await secureStore.set(keyName, await cipher.exportKey(key), 'afterFirstUnlock');
    return key;
  };
  return createSealer({ prefix: 'enc2:', loadKey, cipher });
}
