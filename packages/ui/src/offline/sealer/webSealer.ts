import { createSealer } from './createSealer';
import type { OfflineSealer } from './offlineSealer';

export type WebKeySource = () => Promise<CryptoKey>;

const NONCE_BYTES = 12;

const toBase64 = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

/** Browsers have this cipher, on https and localhost; phones don't. */
export const hasWebCipher = (): boolean => globalThis.crypto?.subtle !== undefined;

/** For browser builds: the key stays inside the browser's own cipher. */
export const createWebSealer = (loadKey: WebKeySource): OfflineSealer =>
  createSealer({
    prefix: 'encw:',
    loadKey,
    cipher: {
      async seal(key, bytes, extraData) {
        const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
        const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv, additionalData: extraData }, key, bytes);
        return toBase64(Uint8Array.from([...iv, ...new Uint8Array(sealed)]));
      },
      async open(key, sealed, extraData) {
        const data = fromBase64(sealed);
        const parameters = { name: 'AES-GCM', iv: data.slice(0, NONCE_BYTES), additionalData: extraData };
        return new Uint8Array(await crypto.subtle.decrypt(parameters, key, data.slice(NONCE_BYTES)));
      },
    },
  });
