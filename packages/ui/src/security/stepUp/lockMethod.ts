import { getOfflineStorage } from '../../offline/storage/offlineStorage';

/** How the account locks its apps, as the server knows it. */
export type LockMethod = 'NONE' | 'APP_PIN' | 'APP_PATTERN' | 'DEVICE_FINGERPRINT' | 'DEVICE_FACE' | 'DEVICE_UNLOCK';

/** The methods that Marevo itself checks; the phone checks the others. */
export type SecretMethod = Extract<LockMethod, 'APP_PIN' | 'APP_PATTERN'>;

export const isSecretMethod = (method: unknown): method is SecretMethod =>
  method === 'APP_PIN' || method === 'APP_PATTERN';

const KEY = 'marevo.security.method';

/** The method that the server named last, so that the app locks without a connection too. */
export async function knownLockMethod(): Promise<string | null> {
  try {
    return await getOfflineStorage().getItem(KEY);
  } catch {
    return null;
  }
}

export async function rememberLockMethod(method: LockMethod): Promise<void> {
  try {
    await getOfflineStorage().setItem(KEY, method);
  } catch {
    // The server keeps the method; this is a copy.
  }
}
