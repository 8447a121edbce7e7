import { isRecord } from '../../network/isRecord';
import type { PendingChatMessage } from './pendingChatMessage';

/** A photo lies beside the record, in numbered parts. */
export interface StoredPhoto {
  prefix: string;
  parts: number;
  mime: string;
}

export type StoredMessage = Omit<PendingChatMessage, 'photos' | 'previews'> & { media: StoredPhoto[] };

export interface ChatJournal {
  version: 1;
  draft: string;
  draftMedia?: StoredPhoto[];
  /** Oldest first. */
  messages: StoredMessage[];
}

export const EMPTY_JOURNAL: ChatJournal = { version: 1, draft: '', messages: [] };

/** Null for a text that is no journal. */
export function readJournal(text: string): ChatJournal | null {
  const journal = parse(text);
  const isJournal =
    isRecord(journal) &&
    journal.version === 1 &&
    typeof journal.draft === 'string' &&
    (journal.draftMedia === undefined || isListOf(journal.draftMedia, isStoredPhoto)) &&
    isListOf(journal.messages, isStoredMessage);
  return isJournal ? (journal as unknown as ChatJournal) : null;
}

/** The messages of the outbox that chats had before they had a journal, without their photos. */
export function readLegacyOutbox(text: string): StoredMessage[] | null {
  const outbox = parse(text);
  if (!Array.isArray(outbox)) return null;
  return outbox.filter(isLegacyMessage).map(({ photos, previews, ...message }) => ({ ...message, media: [] }));
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

const isListOf = (value: unknown, isItem: (item: unknown) => boolean) => Array.isArray(value) && value.every(isItem);

const isStoredPhoto = (value: unknown) =>
  isRecord(value) &&
  typeof value.prefix === 'string' &&
  Number.isInteger(value.parts) &&
  typeof value.mime === 'string';

const isStoredMessage = (value: unknown) =>
  isRecord(value) && typeof value.cid === 'string' && isListOf(value.media, isStoredPhoto);

export const isLegacyMessage = (value: unknown): value is PendingChatMessage =>
  isRecord(value) && typeof value.cid === 'string' && typeof value.body === 'string';
