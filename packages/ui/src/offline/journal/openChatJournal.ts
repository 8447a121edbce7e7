import { captureChatStorage } from './captureChatStorage';
import type { ChatJournal, StoredMessage } from './journalRecord';
import { inJournalTurn, journalStore } from './journalStore';
import type { PendingChatMessage } from './pendingChatMessage';

export interface DraftPhoto {
  base64: string;
  mediaType: string;
}

export interface SavedChat {
  draft: string;
  draftPhotos: DraftPhoto[];
  /** Oldest first. */
  messages: PendingChatMessage[];
}

/** What one account has typed in one thread and not delivered yet. */
export interface ChatJournalHandle {
  /** False once the account or the store is no longer the one for which the journal was opened. */
  valid(): boolean;
  /** Whether the journal is valid and can keep things. If not, every operation fails. */
  secure(): boolean;
  /** Whether the phone gives out the key with which things are kept. Some phones never do. */
  canSeal(): Promise<boolean>;
  load(): Promise<SavedChat>;
  draft(text: string): Promise<void>;
  saveDraftPhotos(photos: DraftPhoto[]): Promise<void>;
  /** Adds the message and clears the draft. Does nothing if the message is there already. */
  enqueue(message: PendingChatMessage): Promise<void>;
  fail(cid: string, changes: Partial<StoredMessage>): Promise<void>;
  /** Removes a message. If a `draft` is given, that text goes back into the composer in the same step. */
  remove(cid: string, draft?: string): Promise<void>;
}

/** The handle belongs to the account that is signed in at the call. */
export function openChatJournal(threadKey: string): ChatJournalHandle {
  const chat = captureChatStorage(threadKey);
  const { read, write, readPhoto, writePhotos, removePhotos } = journalStore(chat);

  const onJournal =
    <Args extends unknown[], Result>(operation: (journal: ChatJournal, ...args: Args) => Promise<Result>) =>
    (...args: Args) =>
      inJournalTurn(chat.key, async () => operation(await read(), ...args));

  async function loadMessage({ media, ...message }: StoredMessage): Promise<PendingChatMessage> {
    const photos: PendingChatMessage['photos'] = [];
    const previews: string[] = [];
    for (const photo of media) {
      const dataBase64 = await readPhoto(photo);
      if (dataBase64 === null) continue;
      photos.push({ dataBase64 });
      previews.push(`data:${photo.mime};base64,${dataBase64}`);
    }
    // A message that has lost a photo must not be sent, nor may it keep the chat from opening.
    const isWhole = photos.length === media.length;
    const state = isWhole ? message : { ...message, ...LOST_PHOTO };
    return { ...state, photos, previews, queued: !state.failed && !state.permanent };
  }

  return {
    valid: chat.valid,
    secure: chat.secure,
    canSeal: chat.canSeal,

    load: onJournal(async ({ draft, draftMedia = [], messages }) => {
      const draftPhotos: DraftPhoto[] = [];
      for (const photo of draftMedia) {
        const base64 = await readPhoto(photo);
        if (base64 !== null) draftPhotos.push({ base64, mediaType: photo.mime });
      }
      return { draft, draftPhotos, messages: await Promise.all(messages.map(loadMessage)) };
    }),

    draft: onJournal((journal, draft: string) => write({ ...journal, draft })),

    saveDraftPhotos: onJournal(async (journal, photos: DraftPhoto[]) => {
      const batch = `${Date.now()}-${Math.random().toString(36).slice(2)}`;
      const draftMedia = await writePhotos(
        photos.map(({ base64, mediaType }, index) => ({
          prefix: `${chat.key}:draft-photo:${batch}:${index}`,
          mime: mediaType,
          base64,
        })),
      );
      await write({ ...journal, draftMedia });
      await removePhotos(journal.draftMedia);
    }),

    enqueue: onJournal(async (journal, { photos, previews, ...message }: PendingChatMessage) => {
      if (journal.messages.some(({ cid }) => cid === message.cid)) return;
      const media = await writePhotos(
        photos.map(({ dataBase64 }, index) => ({
          prefix: `${chat.key}:photo:${message.cid}:${index}`,
          mime: /^data:([^;]+);base64,/.exec(previews[index] ?? '')?.[1],
          base64: dataBase64,
        })),
      );
      await write({ ...journal, draft: '', draftMedia: [], messages: [...journal.messages, { ...message, media }] });
      await removePhotos(journal.draftMedia);
    }),

    fail: onJournal((journal, cid: string, changes: Partial<StoredMessage>) =>
      write({
        ...journal,
        messages: journal.messages.map((message) => (message.cid === cid ? { ...message, ...changes } : message)),
      }),
    ),

    remove: onJournal(async (journal, cid: string, draft: string = journal.draft) => {
      const isRemoved = (message: StoredMessage) => message.cid === cid;
      await write({ ...journal, draft, messages: journal.messages.filter((message) => !isRemoved(message)) });
      await removePhotos(journal.messages.find(isRemoved)?.media);
    }),
  };
}

const LOST_PHOTO = { failed: true, permanent: true, reason: 'A saved photograph could not be read.' };
