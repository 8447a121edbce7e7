import { inTurn } from '../inTurn';
import { setAside } from '../storage/setAside';
import type { ChatStorage } from './captureChatStorage';
import { type ChatJournal, EMPTY_JOURNAL, readJournal, readLegacyOutbox, type StoredPhoto } from './journalRecord';

const PART_LENGTH = 131_072;

export interface PhotoToStore {
  prefix: string;
  mime: string | undefined;
  base64: string;
}

/** The steps from which every operation on a journal is made. Each fails once the account has changed. */
export function journalStore({ storage, key, legacyKey, valid, secure }: ChatStorage) {
  /** Tests the account before and after: what came back late may belong to somebody else. */
  async function guarded<Result>(step: () => Promise<Result>): Promise<Result> {
    requireSecure();
    const result = await step();
    requireSecure();
    return result;
  }
  function requireSecure() {
    if (!secure()) throw new Error('Secure chat storage is unavailable or the session changed.');
  }

  const write = (journal: ChatJournal) => guarded(() => storage.setItem(key, JSON.stringify(journal)));

  async function read(): Promise<ChatJournal> {
    const text = await guarded(() => storage.getItem(key));
    const journal = text === null ? null : readJournal(text);
    if (journal) return journal;
    if (text !== null) await guarded(() => setAside(storage, key, text));
    return (await takeOverLegacyOutbox()) ?? EMPTY_JOURNAL;
  }

  async function takeOverLegacyOutbox(): Promise<ChatJournal | null> {
    const text = await guarded(() => storage.getItem(legacyKey));
    if (text === null) return null;
    const messages = readLegacyOutbox(text);
    if (!messages) {
      await guarded(() => setAside(storage, legacyKey, text));
      return null;
    }
    const journal = { ...EMPTY_JOURNAL, messages };
    await write(journal);
    await storage.removeItem(legacyKey).catch(ignore);
    return journal;
  }

  /** The base64 text, or null if a part is missing. */
  async function readPhoto({ prefix, parts }: StoredPhoto): Promise<string | null> {
    let base64 = '';
    for (let part = 0; part < parts; part++) {
      const text = await guarded(() => storage.getItem(`${prefix}:${part}`));
      if (text === null) return null;
      base64 += text;
    }
    return base64;
  }

  /** Writes all photos, or leaves none. */
  async function writePhotos(photos: PhotoToStore[]): Promise<StoredPhoto[]> {
    const stored: StoredPhoto[] = [];
    try {
      for (const { prefix, mime, base64 } of photos) {
        if (!mime || !/^image\/(jpeg|png)$/.test(mime) || !base64) throw new Error('Photo could not be saved.');
        const photo = { prefix, mime, parts: Math.ceil(base64.length / PART_LENGTH) };
        stored.push(photo);
        for (let part = 0; part < photo.parts; part++) {
          const text = base64.slice(part * PART_LENGTH, (part + 1) * PART_LENGTH);
          await guarded(() => storage.setItem(`${prefix}:${part}`, text));
        }
      }
    } catch (error) {
      await removePhotos(stored);
      throw error;
    }
    return stored;
  }

  /** A part that stays behind does no harm: nothing names it any more. */
  async function removePhotos(photos: StoredPhoto[] = []): Promise<void> {
    for (const { prefix, parts } of photos) {
      for (let part = 0; part < parts; part++) {
        if (!valid()) return;
        await storage.removeItem(`${prefix}:${part}`).catch(ignore);
      }
    }
  }

  return { read, write, readPhoto, writePhotos, removePhotos };
}

/** Operations on one journal run in the order of their calls, whichever handle they come from. */
export const inJournalTurn = <Result>(key: string, operation: () => Promise<Result>): Promise<Result> =>
  inTurn(`journal:${key}`, operation);

const ignore = () => undefined;
