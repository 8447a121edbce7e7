/*
 * Builds a sealer from a key loader and a cipher. Text and context become UTF-8 bytes, and the
 * prefix is put before the sealed result and cut off again on opening.
 */
import { type OfflineSealer, UnreadableTextError } from './offlineSealer';
import { utf8Decode, utf8Encode } from './utf8';

type Bytes = Uint8Array<ArrayBuffer>;

interface SealerParts<Key> {
  prefix: string;
  loadKey(): Promise<Key>;
  cipher: {
    seal(key: Key, bytes: Bytes, extraData: Bytes): Promise<string>;
    open(key: Key, sealed: string, extraData: Bytes): Promise<Uint8Array>;
  };
}

/** Loads the key at the first use and keeps it. After a failure, the next use tries again. */
export function createSealer<Key>({ prefix, loadKey, cipher }: SealerParts<Key>): OfflineSealer {
  let loading: Promise<Key> | null = null;

  const loadedKey = (): Promise<Key> => {
    if (loading) return loading;
    const load = loadKey();
    // The promise is kept, not the key, so calls that overlap share one load.
    loading = load;
    load.catch(() => {
      // After a reset, a newer load may have taken this place, and an older failure must not clear
      // it.
      if (loading === load) loading = null;
    });
    return load;
  };

  return {
    prefix,
    async seal(text, context) {
      const key = await loadedKey();
      return prefix + (await cipher.seal(key, utf8Encode(text), utf8Encode(context)));
    },
    async open(sealedText, context) {
      // Stays outside the `try`: a key that can't be loaded now doesn't make the text unreadable
      // for good.
      const key = await loadedKey();
      try {
        return utf8Decode(await cipher.open(key, sealedText.slice(prefix.length), utf8Encode(context)));
      } catch (error) {
        throw new UnreadableTextError(error instanceof Error ? error.message : undefined, { cause: error });
      }
    },
    reset() {
      loading = null;
    },
  };
}
