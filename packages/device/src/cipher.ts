import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';

export type CipherKey = AESEncryptionKey;

/** Twelve bytes fill sixteen characters exactly, so the nonce can be cut off without decoding. */
const NONCE_LENGTH = 16;

/**
 * AES-256-GCM. Sealed data is the base64 text of nonce (12 bytes), ciphertext and tag (16 bytes): the phone encodes it
 * beside the app's own thread. It opens only with the same key and the same extra data.
 */
export const cipher = {
  generateKey: (): Promise<CipherKey> => AESEncryptionKey.generate(),
  exportKey: (key: CipherKey): Promise<string> => key.encoded('hex'),
  async importKey(hex: string): Promise<CipherKey> {
    if (!/^[0-9a-f]{64}$/i.test(hex)) throw new Error('Not an AES-256 key.');
    return AESEncryptionKey.import(hex, 'hex');
  },
  async seal(key: CipherKey, bytes: Uint8Array, extraData: Uint8Array): Promise<string> {
    const sealed = await aesEncryptAsync(bytes, key, { additionalData: extraData });
    return sealed.combined('base64');
  },
  async open(key: CipherKey, sealed: string, extraData: Uint8Array): Promise<Uint8Array> {
    const data = AESSealedData.fromParts(sealed.slice(0, NONCE_LENGTH), sealed.slice(NONCE_LENGTH));
    const bytes = await aesDecryptAsync(data, key, { additionalData: extraData });
    // Android 7 to 9 announce a longer result than they write, and the library hands over the whole buffer.
    return bytes.subarray(0, data.combinedSize - data.ivSize - data.tagSize);
  },
};
